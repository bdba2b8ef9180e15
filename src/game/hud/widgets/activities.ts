/*
 * Puts one panel under the HUD's activity node when called, then hands each touch of the button to
 * that same panel, which is not created again.
 */
import { game } from '@/zvframework/game';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import type { vHud } from '../views/vHud';

interface Panel extends ViewBase {
  doShowOrBack(): void;
}

/** Lets the events unfold from their button. */
export function foldActivities({ nodeActivity, buttonActivity }: vHud): void {
  const panel = game.mgrDirector.createView('vGameActivity') as Panel;
  nodeActivity.addChild(panel);
  buttonActivity.setActionEnable(false);
  buttonActivity.registerOnTouchCallback(() => panel.doShowOrBack());
}
