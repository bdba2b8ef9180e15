/*
 * Lays out one place on the board as two groups, nodeEmpty and nodeFull, of which vTrustItem shows
 * one at a time. Inside nodeFull some nodes lie on the same spot because they stand for different
 * states: the two backgrounds, the two chips, and at the bottom the accept button and the two
 * stamps. The mark for a running favour and the give-up button share that bottom strip side by
 * side.
 */
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, okButton, picture, plainButton, row, say, text } from '@/kit/words';

/**
 * Leaves 11 units free on each side of the 178 wide paper; a longer name shrinks to fit.
 */
const line = { width: 156, textAlign: 'center', overflow: 'shrink' } as const;
/**
 * Gives both chips the same shape on their common spot. The width is left open, so the text and 8
 * units on either side decide it.
 */
const chip = { height: 24, padding: { left: 8, right: 8, top: 0, bottom: 1 } } as const;

/** A notice on the board: the neighbour, the favour and its reward. */
export default area({ width: 186, height: 345 }, [
  group(
    'nodeEmpty',
    area({ width: 178, height: 334 }, [
      picture('game/commissions/gap', { x: 0, y: 0 }),
      say('这儿空着，\n像刚帮完忙。', 'note', { x: 0, y: 0, width: 150, textAlign: 'center', color: 0x8a6238 }),
    ]),
  ),
  group(
    'nodeFull',
    area({ width: 178, height: 334 }, [
      group('nodeBgNormal', picture('game/commissions/notice'), { x: 0, y: 0 }),
      group('nodeBgAssign', picture('game/commissions/noticeAsked'), { x: 0, y: 0 }),
      image('spriteIcon', 88, { x: 0, y: 104 }),
      group('nodeDaily', bubble('chip', [say('常有', 'note', { color: color.leafDark })], chip), { x: -62, y: 147 }),
      group('nodePlot', bubble('chip', [say('故事', 'note', { color: color.plate })], chip), { x: -62, y: 147 }),
      row([icon('red-heart', 18), text('labelFeel', 'number')], { gap: 3, x: 62, y: 147 }),
      text('labelName', 'name', { ...line, size: 22, x: 0, y: 47 }),
      text('labelTaskDesc', 'label', { width: 156, height: 100, lineHeight: 22, x: 0, y: -16, overflow: 'clamp' }),
      row([icon('red-heart', 22), text('labelReward', 'number'), icon('coin-handshake', 24), text('labelRewardCoin', 'number')], {
        gap: 4,
        x: 0,
        y: -86,
      }),
      okButton('buttonAcceptTrust', '接下', { width: 146, height: 50, x: 0, y: -130 }),
      plainButton('buttonGiveUp', '放弃', { width: 78, height: 44, size: 18, x: 44, y: -130 }),
      group('nodeRunIng', row([icon('running-shoe', 20), say('在办', 'label', { color: color.leafDark })], { gap: 3 }), { x: -42, y: -130 }),
      group('nodeFinish', picture('game/commissions/done'), { x: 0, y: -130 }),
      group('nodeGiveUp', picture('game/commissions/givenUp'), { x: 0, y: -130 }),
    ]),
  ),
]);
