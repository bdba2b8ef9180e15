/** Returns a short form that fits below a shop: 1260 is 1.3K. */
export function shortAmount(amount: number): string {
  const suffixes = ['', 'K', 'M', 'B'];
  let rest = amount;
  let times = 0;
  while (rest > 999 && times < suffixes.length - 1) {
    rest /= 1000;
    times++;
  }
  return times ? `${Number(rest.toFixed(1))}${suffixes[times]}` : String(Math.round(rest));
}

/** Returns the time between two sales as text. `minutes`: game minutes. */
export function perPiece(minutes: number): string {
  if (minutes / 1440 > 1) return `${(minutes / 1440).toFixed(1)}天/个`;
  if (minutes / 60 > 1) return `${(minutes / 60).toFixed(1)}时/个`;
  return `${minutes.toFixed(1)}分/个`;
}

/** Returns game seconds as days, hours and minutes. */
export const passedText = (seconds: number): string =>
  `${Math.floor(seconds / 86_400)}天${Math.floor(seconds / 3600) % 24}时${Math.floor(seconds / 60) % 60}分`;
