/** Brings Chromium, WebKit and fonts for Chinese texts, where they are missing and the system lets us. */
import { execSync, spawnSync } from 'node:child_process';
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
  if (works(`${asRoot}apt-get --version`)) {
    const options = { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } } as const;
    execSync(`${asRoot}apt-get update`, options);
    execSync(`${asRoot}apt-get install -y --no-install-recommends ${missing.join(' ')}`, options);
  } else {
    console.log(`Please install: ${missing.join(', ')}. The setting CHROMIUM can name Chromium's path.`);
  }
}
