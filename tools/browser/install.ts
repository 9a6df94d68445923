/**
 * Brings Chromium, WebKit and fonts for Chinese texts, where they are missing and the system lets us. Only tests need
 * them: without them, the app still starts.
 */
import { spawnSync } from 'node:child_process';
import { chromiumPath } from './chromium.ts';
import { hasWebkit, WEBKIT_PACKAGES } from './webkit.ts';

const works = (command: string) => spawnSync(command, { shell: true, stdio: 'ignore' }).status === 0;

const missing = [
  !chromiumPath() && 'chromium',
  !works('fc-list :lang=zh | grep -q .') && process.platform === 'linux' && 'fonts-noto-cjk',
  ...(!hasWebkit() && process.platform === 'linux' ? WEBKIT_PACKAGES : []),
].filter(Boolean);

if (missing.length > 0) {
  const asRoot = process.getuid?.() === 0 ? '' : 'sudo -n ';
  const apt = (words: string) => {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    return spawnSync(`${asRoot}apt-get ${words}`, { shell: true, stdio: 'inherit', env }).status === 0;
  };
  const hasApt = works(`${asRoot}apt-get --version`);
  // Lists of packages that can't be renewed may still do.
  if (hasApt) apt('update');
  if (!hasApt || !apt(`install -y --no-install-recommends ${missing.join(' ')}`)) {
    console.log(`Please install: ${missing.join(', ')}. The setting CHROMIUM can name Chromium's path.`);
  }
}
