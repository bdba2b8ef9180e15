/*
 * Lays out the player's picture between two places for other games, `nodeJumpLeft` and
 * `nodeJumpRight`.
 */
import { windowDialog } from '@/kit/screens';
import { column, image, row, say, spot } from '@/kit/words';

/**
 * The `const` type parameter keeps the literal side in the node's name.
 */
const side = <const S extends 'Left' | 'Right'>(which: S) =>
  column([say('去看看', 'label'), spot(`nodeJump${which}`, { width: 90, height: 90 })], { gap: 8 });

export default windowDialog({ title: '更多好玩', width: 560, gap: 16 }, [
  row([side('Left'), column([image('spriteRole', 110), say('逛一圈，记得回永兴。', 'body')], { gap: 8 }), side('Right')], { gap: 28 }),
]);
