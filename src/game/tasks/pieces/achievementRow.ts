import { area, bubble, group, image, okButton, row, text } from '@/kit/words';

const size = { width: 618, height: 58, x: 0, y: 0 } as const;

/** An achievement in a list: its name, what has to be done for it, and its reward. */
export const achievementRow = () =>
  area(size, [
    group('spriteBg_nomal', bubble('card', [], size)),
    group('spriteBg_hide', bubble('cardOff', [], size), { hidden: true }),
    image('spriteTheme', 34, { x: -280, y: 0 }),
    text('labelDes1', 'title', { width: 380, x: -62, y: 12, overflow: 'shrink' }),
    text('labelDes2', 'note', { width: 380, x: -62, y: -12, overflow: 'shrink' }),
    row([image('spriteReward', 26), text('labelReward', 'number')], { gap: 5, x: 178, y: 0 }),
    okButton('buttonFetch', '领取', { width: 84, height: 46, x: 256, y: 0, hidden: true }),
    image('spriteDone', 46, { path: '2d/ui/kit/stamp', x: 256, y: 0, hidden: true }),
  ]);
