import { cfg } from '@/cfg';
import type { Actor } from '@/world/actors/Actor';
import { isBusy } from '@/world/busy';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { letSinkIn } from '@/world/scene';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { hasJustArrived } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { PerformScriptRow } from '../rows';

/** Hour of the day before which no scene begins. */
const FIRST_SCENE_HOUR = 8;

/** Whether the player is free for a scene: in the street without a job or a dialog, not led anywhere, and not about to talk to somebody. */
function isFree(): boolean {
  const { mgrPerform, mgrGuide, mgrGameTimer } = game;
  if (mgrPerform.isSeenToday() || mgrGuide.isGuiding()) return false;
  if (mgrGameTimer.getHour() < FIRST_SCENE_HOUR || mgrGameTimer.isDayOver()) return false;
  const { role, bGreeting } = GameController.ins ?? {};
  const bLed = Boolean(role?.target) || trips.bUnderWay || hasJustArrived() || bGreeting;
  return trips.hudState === 'bDefault' && !isBusy() && !bLed;
}
function isHere({ place = '', range = 0 }: PerformScriptRow): boolean {
  const point = game.mgrGame.getPathPointData(place);
  const { x, y } = game.mgrGame.getRolePos();
  return point !== undefined && Math.abs(point.x - x) <= range && Math.abs(point.y - y) <= range;
}
function tryBegin(): void {
  if (!isFree()) return;
  const scenes = Object.values(cfg.get_perform_script_db_map());
  const next = scenes.find(
    (row) => isHere(row) && !game.mgrPerform.isScriptPlayed(row.id) && Condition.holds(row.Condition ?? '', `scene ${row.id}`),
  );
  if (next && !isSomebodyActing()) game.mgrPerform.playScript(next.id);
}
/** Whether somebody is running up to the player or has just talked to them: they finish that before they act in a scene. */
function isSomebodyActing(): boolean {
  return GameController.ins !== null && [...everybody(GameController.ins)].some(({ acting }) => acting);
}

/** Returns all possible actors. Of several with the same name, such as bicycles, only the first takes part. */
function everybody({ role, brother, allNpcs, allCars, allInteractiveDecorates }: GameController): Iterable<Actor> {
  const placed = [allNpcs, allCars].flatMap((all) => Object.values(all).flatMap((placements) => Object.values(placements)));
  const actors = [...allInteractiveDecorates, ...placed, brother, role].filter((actor) => actor !== null);
  return new Map(actors.reverse().map((actor) => [actor.name, actor])).values();
}

populate('game', (world) => {
  for (const actor of everybody(world)) game.mgrPerform.registerPerform(actor);
  world.registerCallback(tryBegin, 1);
  MsgHandler.registerListeners(world, { MSG_PERFORM_OVER: letSinkIn });
});
trips.add({
  name: 'performance',
  isOn: () => game.mgrPerform.isPerforming(),
  end: (reason) => reason === 'leave' && game.mgrPerform.breakOff(),
});
