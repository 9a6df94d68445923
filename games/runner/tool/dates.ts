const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Today, like 2026-03-07. */
export function getDate(): string {
  const now = new Date();
  return [now.getFullYear(), twoDigits(now.getMonth() + 1), twoDigits(now.getDate())].join('-');
}

/** Now, like 2026-03-07 9:5:3. */
export function getNowDate(): string {
  const now = new Date();
  return `${getDate()} ${now.getHours()}:${now.getMinutes()}:${now.getSeconds()}`;
}
