import { here } from '@/kit/here';
import { area, bubble, color, group, icon, image, mainButton, okButton, row, say, text } from '@/kit/words';
import { opponentTable } from './opponentTable';

/** A note in place of the button. */
const note = <const N extends string>(field: N, which: string, words: string) =>
  group(field, area({ width: 170, height: 50 }, [row([icon(which, 26), say(words, 'label', { color: color.ink2 })], here)]), here);

export default opponentTable([
  okButton('buttonFight', '挑战', { width: 156, height: 54, size: 25, ...here }),
  mainButton('buttonAdFight', '再来一盘', { width: 156, height: 54, icon: 'video', ...here }),
  note('nodeTomorrow', 'teacup-without-handle', '明天再来'),
  note('nodeFight', 'hourglass-not-done', '正在下'),
  note('nodeSuccess', 'check-mark-button', '输给你了'),
  group('nodeResult', text('labelResult', 'title'), here),
  // The person whom this opponent plays: a head, or a question mark while there is none.
  image('spriteFightIcon', 38, { x: 52, y: 48 }),
  group('nodeNoFightNpc', bubble('inset', [say('?', 'title', { color: color.ink2 })], { width: 38, height: 38, padding: 4 }), { x: 52, y: 48 }),
]);
