import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';

const SIZE = 92;

/** Returns the button to which the icon of an unlocked function flies. Functions without a button of their own are behind the events. */
export function buttonOf(buttonId: number): string {
  const { LOYALTY, RADIO_STATION, ACHIEVE } = game.mgrGame.HAVE_CONDITION_BTNS;
  const places: Record<number, string> = { [LOYALTY]: 'buttonLoyalty', [RADIO_STATION]: 'buttonRadioStation', [ACHIEVE]: 'buttonAchieve' };
  return places[buttonId] ?? 'buttonActivity';
}

/** Lets the icon of a new button fly to its place, and then shows the button. */
export function flyIcon(screen: Node, buttonId: number, from: Point, to: Point): void {
  const icon = picture(cfg.get_main_function_unloack_db(buttonId)?.icon ?? '', { width: SIZE, height: SIZE });
  screen.addChild(icon, 99).position = screen.toLocal(from);
  tween(icon)
    .delay(0.2)
    .to(0.5, { ...screen.toLocal(to), scale: 0.4 }, ease.quadInOut)
    .call(() => {
      icon.destroy();
      game.mgrGame.setLockButtonssTate(buttonId);
    })
    .start();
}
