import { page } from '../page.ts';

interface LoadTask {
  onProgressUpdate?(
    hear: (done: { totalBytesWritten: number; totalBytesExpectedToWrite: number }) => void,
  ): void;
}

/** Hosts that load a game in pieces. */
interface PieceHost {
  loadSubpackage(options: Record<string, unknown>): LoadTask | undefined;
}

/** Loads a piece of the game where the host keeps it in pieces. Elsewhere all of it is there already. */
export function loadSubPackage(name: string, progress?: (share: number) => void): Promise<void> {
  const host = (page.kwaigame ?? page.ks ?? page.qg ?? page.wx) as PieceHost | undefined;
  if (!host) return Promise.resolve();
  return new Promise((resolve, reject) => {
    const task = host.loadSubpackage({
      ['hbs' in page ? 'subpackage' : 'name']: name,
      success(answer: unknown) {
        console.log('分包', name, '加载成功', answer);
        resolve();
      },
      fail(answer: unknown) {
        console.log('分包', name, '加载失败', JSON.stringify(answer));
        reject(answer);
      },
    });
    if (progress) {
      task?.onProgressUpdate?.((done) => progress(done.totalBytesWritten / done.totalBytesExpectedToWrite));
    }
  });
}
