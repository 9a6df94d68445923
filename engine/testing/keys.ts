import './keys.css';

/** What a page for developers can do, by the words on its keys. An answer is shown below them. */
export type Keys = Record<string, () => unknown>;

/** Puts the keys beside the stage. Answers with the way to press one, and the place for answers. */
export function showKeys(keys: Keys): { press(name: string): Promise<void>; report: HTMLOutputElement } {
  const menu = document.querySelector('nav')!;
  const report = document.createElement('output');
  report.onclick = () => menu.classList.toggle('folded');

  async function press(name: string): Promise<void> {
    menu.classList.add('folded');
    report.textContent = `${name} …`;
    const answer = await keys[name]!();
    report.textContent = `${name}: ${answer ?? 'done'}`;
  }

  for (const name of Object.keys(keys)) {
    const key = document.createElement('button');
    key.textContent = name;
    key.onclick = () => void press(name);
    menu.append(key);
  }
  menu.append(report);
  return { press, report };
}
