/**
 * Installs what the project needs and this machine lacks: packages, Chromium, fonts. It runs before there
 * are any packages, so it is plain JavaScript.
 */
import { execSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const run = (command) => execSync(command, { stdio: 'inherit' });

function packagesIn(lockFile) {
  try {
    return JSON.parse(readFileSync(lockFile, 'utf8')).packages;
  } catch {
    return {};
  }
}

const installed = packagesIn('node_modules/.package-lock.json');
const isComplete = Object.entries(packagesIn('package-lock.json')).every(
  // The first path is that of the project itself. Optional packages are those of other machines.
  ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
);
if (!isComplete) run('npm ci');
run('npx tsx tools/browser/install.ts');
