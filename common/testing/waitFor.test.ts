import { expect, test, vi } from 'vitest';

test('an error that nobody has caught ends what waits for something else, however patiently', async () => {
  const ignore = () => {};
  // While somebody listens, such an error fails no run of tests.
  window.addEventListener('error', ignore);
  const fault = new Error('The screen has no such part');
  setTimeout(() => reportError(fault));
  await expect(vi.waitFor(() => expect.fail('It never comes'))).rejects.toBe(fault);
  await expect(vi.waitUntil(() => false)).rejects.toBe(fault);
  window.removeEventListener('error', ignore);
});
