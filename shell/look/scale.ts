/** What the looks are drawn for, in their own pixels: a phone, and a window wide enough for two cards side by side. */
const DESIGNS = { '--scale': [750, 1334], '--wide-scale': [1520, 960] } as const;

/**
 * Tells the styles how many pixels of the page stand for one of the design, now and whenever the window changes.
 * Stylesheets can divide one length by another only in browsers from 2023 on.
 */
export function fitWindow(): void {
  const tell = () => {
    for (const [name, [width, height]] of Object.entries(DESIGNS)) {
      const scale = Math.min(innerWidth / width, innerHeight / height);
      document.documentElement.style.setProperty(name, String(scale));
    }
  };
  tell();
  window.addEventListener('resize', tell);
}
