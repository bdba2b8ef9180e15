import { Node } from '@/engine/node';
import { name, settle } from '@/kit/build';
import { keeper } from '@/kit/people';
import { type Piece, piece } from '@/kit/piece';
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { color } from '@/kit/style';
import { area, deco, picture, say, spot, text, touchable } from '@/kit/words';

const PHONE = { x: 0, y: -43 } as const;
const EDGE = 190;

/** The phone held sideways, with a person who looks over its edge. */
const heldSideways: Piece<{ keeper: SpeakingPortrait }> = piece(() => {
  const somebody = keeper({ who: 'NPCHotel', says: '看什么呢？我也看看。' }, 260);
  const root = settle(new Node(), { width: 1024, height: 576, x: 0, y: 0 });
  root.addChild(somebody.behind);
  root.addChild(picture('game/love/phone', PHONE).build());
  for (const part of somebody.before) root.addChild(part);
  somebody.stand(110, EDGE);
  return name(root, null, root);
});

export default area({ width: 1024, height: 576 }, [
  heldSideways,
  touchable('buttonBack', area({ width: 56, height: 52 }, [deco('arrowLeft', { x: 0, y: 0 })]), { x: -392, y: 147 }),
  say('择恋', 'heading', { color: color.white, x: -324, y: 148 }),
  say('心里只住得下一个', 'label', { color: color.white, x: -204, y: 146 }),
  text('labelTime', 'number', { color: color.white, x: 374, y: 148 }),
  spot('nodeRoot', { width: 860, height: 370, x: 0, y: -78 }),
  picture('game/love/thumb', { x: -470, y: -288 }),
]);
