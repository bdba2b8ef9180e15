import type { Touch } from '@/engine/touch';
import { color } from '@/kit/style';
import { area, bubble, card, group, image, say, text, touchable } from '@/kit/words';
import { CustomTween } from '@/zvframework/CustomTween';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { PageCell } from './BuildScene';

const kind = { width: 84, height: 36 } as const;
/** A type in the strip beside the drawer. */
export const typeCell = touchable(
  'buttonItem',
  // Higher than the button looks, because fingers need the room.
  area({ width: 84, height: 44 }, [
    group('nodeIdle', bubble('tab', [], kind), { x: 0, y: 0 }),
    group('nodeSelect', bubble('tabOn', [], kind), { x: 0, y: 0 }),
    text('labelName', 'title', { x: 0, y: 2, width: 78, textAlign: 'center', size: 17 }),
  ]),
);
/** A button of the strip, for one type of things; 0 is all of them. */
export abstract class PageTypeCell extends view<typeof typeCell, { fOnClick?(type: number): void }>() {
  private type = 0;
  protected abstract nameOf(type: number, page: number): string | undefined;

  @requireResourceLoaded
  fillData(type: number, chosen: number, page: number): void {
    this.type = type;
    this.labelName.string = this.nameOf(type, page) ?? '全部';
    this.labelName.node.color = type === chosen ? color.white : color.ink;
    this.nodeSelect.active = type === chosen;
    this.nodeIdle.active = type !== chosen;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.type);
  }
}

const whole = { width: 128, height: 124 } as const;
/** The mark on a thing that the player hasn't seen yet. */
const newBadge = group(
  'nodeUnlockTipTag',
  bubble('badge', [say('新', 'note', { color: color.white })], { padding: { left: 7, right: 7, top: 3, bottom: 3 } }),
  { x: -46, y: 48, hidden: true },
);
/** A thing from the bag, in the drawer. */
export const thingCell = touchable(
  'buttonItem',
  area(whole, [
    group('nodeBg', card([], whole), { x: 0, y: 0 }),
    image('spriteIcon', { width: 80, height: 68 }, { x: 0, y: 22 }),
    text('labelName', 'title', { x: 0, y: -26, width: 120, textAlign: 'center', overflow: 'shrink' }),
    text('labelAmount', 'number', { x: 0, y: -47, width: 120, textAlign: 'center' }),
    newBadge,
  ]),
);
/** A card of the drawer: the thing, and how many of it are left. */
export abstract class PageThingCell extends view<typeof thingCell, { fOnTouch?(touch: Touch, cell: PageCell): void }>() {
  itemId = 0;
  protected abstract lookOf(id: number): { name: string; icon: string };
  /** Returns how many are in the bag. */
  protected abstract amountOf(id: number): number;
  protected isNew(_id: number): boolean {
    return false;
  }

  override onResourceLoaded(): void {
    CustomTween.scaleForever(this.nodeUnlockTipTag, 0.5, 0.1);
  }
  @requireResourceLoaded
  fillData(id: number, used: number): void {
    this.itemId = id;
    const { name, icon } = this.lookOf(id);
    const left = Math.max(0, this.amountOf(id) - used);
    this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    this.spriteIcon.node.opacity = left > 0 ? 255 : 110;
    this.labelName.string = name;
    this.labelAmount.string = `×${left}`;
    this.nodeUnlockTipTag.active = this.isNew(id);
  }
  onTouchButtonItem(touch: Touch): void {
    this.context.fOnTouch?.(touch, this as unknown as PageCell);
  }
}
