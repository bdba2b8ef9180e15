import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { ScleableButton } from '../component/ScleableButton';
import { bindingOf } from './binding';
import { DialogBase } from './DialogBase';

/** Names of the buttons that lead out of a screen. The last two are those of the new and the old phone. */
const WAYS = ['buttonClose', 'buttonBack', 'buttonNewCloseMain', 'buttonOldCloseMain'] as const;
export const isWayOut = (node: Node): boolean => WAYS.some((way) => bindingOf(node)?.field === way);

/** Called for the escape key: taps the close button or the back arrow of the top screen, if nothing lies over it. */
export function tapWayOut(): void {
  const top = DialogBase.opened.at(-1);
  if (!top?.bOpenCompleted || top.bClosing) return;
  const parts = WAYS.map((way): unknown => Reflect.get(top, way));
  const button = parts.find((part) => part instanceof ScleableButton && part.node.activeInHierarchy) as ScleableButton | undefined;
  if (!button) return;
  const { x, y, width, height } = button.node.worldBounds;
  engine.touches.tapIn(engine.scene, { x: x + width / 2, y: y + height / 2 });
}
