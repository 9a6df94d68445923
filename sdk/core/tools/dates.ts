export function getTime(): number {
  return Date.now();
}

/** Today as a number: 20240131. */
export function getTimeDay(): number {
  const today = new Date();
  return today.getFullYear() * 10000 + (today.getMonth() + 1) * 100 + today.getDate();
}

/** Whether `now` falls on a later day than `time`. For times in the wrong order the answer means little. */
export function dateChange(time: number, now = Date.now()): boolean {
  const [then, today] = [new Date(time), new Date(now)];
  return (
    today.getFullYear() > then.getFullYear() ||
    today.getMonth() > then.getMonth() ||
    today.getDate() > then.getDate()
  );
}

/** Whether `interval` seconds have passed since `checkTime`. Pledged. */
export function checkInterval(checkTime: number, interval: number, now?: number): boolean {
  return ((now || Date.now()) - checkTime) / 1000 >= interval;
}

/** Whether the hour lies between two hours, both included; the time between may go over midnight. */
export function checkInTimePeriod([start = 0, end = 0]: number[], currentHour?: number | null): boolean {
  const hour = currentHour ?? new Date().getHours();
  return start <= end ? start <= hour && hour <= end : hour >= start || hour <= end;
}
