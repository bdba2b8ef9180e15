/*
 * Shows what was harvested as a short floating text, which takes 1.2 seconds and then removes
 * itself.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { GameController } from '@/world/control/GameController';

/** Lets "萝卜 +4" rise over the player. Calls `gone` when it has faded. */
export function tellHarvest(itemId: number, amount: number, gone: () => void): void {
  const world = GameController.ins;
  const name = cfg.get_item_template_db(itemId)?.name;
  // `gone` is called at once if nothing can be shown, so that a caller waiting for it isn't held
  // up.
  if (!world?.role || !name) {
    gone();
    return;
  }
  const { node } = words(`${name} +${amount}`, 'name', { color: color.sun, outline: { color: color.ink, width: 6 } });
  world.tips.addTip(new Node('harvest'), 88).addChild(node);
  tween(node)
    .to(0.9, { y: 28 }, ease.sineOut)
    .to(0.3, { y: 36, opacity: 0 })
    .call(() => {
      // Destroys the holder given to `addTip`, and the text with it.
      node.parent?.destroy();
      gone();
    })
    .start();
}
