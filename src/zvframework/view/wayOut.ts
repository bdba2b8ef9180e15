import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { ScleableButton } from '../component/ScleableButton';
import { bindingOf } from './binding';
import { DialogBase } from './DialogBase';

/** What leads out of a screen. The phone, old or new, has names of its own for it. */
const WAYS = ['buttonClose', 'buttonBack', 'buttonNewCloseMain', 'buttonOldCloseMain'] as const;
export const isWayOut = (node: Node): boolean => WAYS.some((way) => bindingOf(node)?.field === way);
/** No finger has this number. */
const KEY = -1;

/**
 * The escape key is a tap on the close disc or the back arrow of the top screen. What lies over them, such as a lesson, is in the way as it is for a
 * finger.
 */
export function tapWayOut(): void {
  const top = DialogBase.opened.at(-1);
  if (!top?.bOpenCompleted || top.bClosing) return;
  const parts = WAYS.map((way): unknown => Reflect.get(top, way));
  const button = parts.find((part) => part instanceof ScleableButton && part.node.activeInHierarchy) as ScleableButton | undefined;
  if (!button) return;
  const { x, y, width, height } = button.node.worldBounds;
  engine.touches.began(KEY, { x: x + width / 2, y: y + height / 2 });
  engine.touches.ended(KEY, { x: x + width / 2, y: y + height / 2 });
}
