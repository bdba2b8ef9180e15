import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { name, type Place, settle } from '@/kit/build';
import { here } from '@/kit/here';
import { partsOf } from '@/kit/partsOf';
import { type Piece, piece } from '@/kit/piece';
import { area, bubble, group, icon, image, price, say, text } from '@/kit/words';
import { ScleableButton } from '@/zvframework/component/ScleableButton';

/** The look of a slot for a module. */
export interface ShownSlot {
  bUnlock: boolean;
  /** Icon of the module in it; '' for none. */
  icon: string;
  /** Text with the time that the module still lasts. */
  time: string;
  /** Price for unlocking it: 元, or a video. */
  cost: number | 'video';
}

const size = { width: 84, height: 84 } as const;
const look = area({ width: 96, height: 112 }, [
  area({ ...size, x: 0, y: 14 }, [
    bubble('slot', [], { ...size, ...here }),
    group('choose', bubble('slotOn', [], size), { ...here, hidden: true }),
    group('add', say('+', 'bigNumber'), here),
    image('sprite', 62, here),
    group('lock', icon('locked', 34), { x: 0, y: 4 }),
  ]),
  group('money', price('moneyLabel'), { x: 0, y: -43 }),
  group('ad', icon('video', 28), { x: 0, y: -42 }),
  text('time', 'note', { x: 0, y: -42, width: 96, textAlign: 'center', overflow: 'shrink' }),
]);
interface Parts {
  choose: Node;
  add: Node;
  sprite: Sprite;
  lock: Node;
  money: Node;
  moneyLabel: Label;
  ad: Node;
  time: Label;
}

/** A slot for a module on a vehicle, which can be tapped. */
export class ModuleSlotNode extends Component {
  fOnClick: (() => void) | null = null;
  private parts!: Parts;
  private icon = '';
  private bUnlock = false;

  use(parts: Parts): void {
    this.parts = parts;
    this.node.addComponent(ScleableButton).registerOnTouchCallback(() => this.fOnClick?.());
  }
  fill({ bUnlock, icon: picture, time, cost }: ShownSlot): void {
    const { lock, money, moneyLabel, ad, time: left } = this.parts;
    this.icon = picture;
    this.bUnlock = bUnlock;
    lock.active = !bUnlock;
    money.active = !bUnlock && cost !== 'video';
    ad.active = !bUnlock && cost === 'video';
    if (cost !== 'video') moneyLabel.string = String(cost);
    left.string = time;
    this.preview('');
    this.choose(false);
  }
  choose(on: boolean): void {
    this.parts.choose.active = on;
  }
  /** Shows another module in the slot, half transparent; '' shows what is really in it. */
  preview(picture: string): void {
    const { add, sprite } = this.parts;
    const shown = picture || this.icon;
    add.active = this.bUnlock && !shown;
    sprite.node.active = shown !== '';
    sprite.node.opacity = picture ? 170 : 255;
    if (shown) sprite.loadSpriteFrameAdaptDouble(shown);
  }
}

export const moduleSlot = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: ModuleSlotNode }> =>
  piece(() => {
    const { node, ...parts } = partsOf(look);
    const control = node.addComponent(ModuleSlotNode);
    control.use(parts);
    return name(settle(node, place), field, control, place);
  });
