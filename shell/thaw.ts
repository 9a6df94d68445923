/**
 * Browsers freeze pages that are left and bring them back as they were. A hall has to ask again, and a
 * game has missed what happened meanwhile: both start afresh.
 */
export function reloadWhenThawed(reload = () => location.reload()): void {
  window.addEventListener('pageshow', (event) => {
    if (event.persisted) reload();
  });
}
