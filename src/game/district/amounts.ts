/** 1260 is 1.3K: there is little room below a thing. */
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

/** How long one has to wait for a customer, in game minutes. */
export function perPiece(minutes: number): string {
  if (minutes / 1440 > 1) return `${(minutes / 1440).toFixed(1)}天/个`;
  if (minutes / 60 > 1) return `${(minutes / 60).toFixed(1)}时/个`;
  return `${minutes.toFixed(1)}分/个`;
}

/** What has passed, without leading zeros. */
export const passedText = (seconds: number): string =>
  `${Math.floor(seconds / 86_400)}天${Math.floor(seconds / 3600) % 24}时${Math.floor(seconds / 60) % 60}分`;
