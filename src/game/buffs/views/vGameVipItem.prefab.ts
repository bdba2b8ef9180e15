/*
 * Places the parts of a card at fixed positions. The badge and both buttons share one spot at the
 * bottom and start hidden; `vGameVipItem` then shows at most one of them.
 */
import { color } from '@/kit/style';
import { area, bubble, group, image, okButton, rule, text } from '@/kit/words';

/**
 * Must match the cell of `nodeList` in the dialog, 161 by 250.
 */
const size = { width: 161, height: 250, x: 0, y: 0 } as const;
/**
 * Leaves 8 units free on both sides of the card, and longer texts shrink to fit.
 */
const line = { width: 145, textAlign: 'center', overflow: 'shrink' } as const;

/** The card of one privilege: its current level and the next. */
export default area(size, [
  group('nodeBg1', bubble('card', [], size)),
  group('nodeBg2', bubble('cardDone', [], size), { hidden: true }),
  image('spriteHead', 56, { x: 0, y: 84 }),
  text('labelKind', 'title', { ...line, x: 0, y: 42 }),
  text('labelCur', 'note', { ...line, height: 40, x: 0, y: 12 }),
  group('nodeRule', rule(130), { x: 0, y: -14 }),
  text('labelNext1', 'label', { ...line, color: color.leafDark, x: 0, y: -32 }),
  text('labelNext2', 'label', { ...line, color: color.leafDark, x: 0, y: -54 }),
  group('nodeLevelUp', bubble('badgeSun', [text('labelTop', 'note', { first: '已满级' })], { padding: { left: 12, right: 12, top: 2, bottom: 4 } }), {
    x: 0,
    y: -92,
    hidden: true,
  }),
  okButton('buttonGet', '开通', { width: 130, height: 46, icon: 'clapper-board', x: 0, y: -92, hidden: true }),
  okButton('buttonLevelUp', '升级', { width: 130, height: 46, icon: 'clapper-board', x: 0, y: -92, hidden: true }),
]);
