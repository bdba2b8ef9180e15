import type { Pieces } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { inset, mainButton, row, say, text } from '@/kit/words';

export const bill = <const N extends string>(says: string, field: N) =>
  row([say(says, 'label'), text(field, 'number')], { width: 300, spread: true });
export const total = <const N extends string>(says: string, field: N) =>
  row([say(says, 'title'), text(field, 'bigNumber', { color: color.leafDark })], { width: 300, spread: true });

/** Dialog in which the auctioneer says how a sale ended. */
export const auctionNotice = <const P extends Pieces>(title: string, says: string, lines: P) =>
  windowDialog({ title, keeper: { who: 'Auctioneer', says }, width: 420, closable: false, gap: 14 }, [
    inset(lines, { width: 352, gap: 8 }),
    mainButton('buttonSure', '确 定', { width: 180, height: 58 }),
  ]);
