import type { Point } from '@/engine/geometry';
import { PLAYER } from '@/game/moving/mgrHouseMoving';
import { doorOfWell, FLAT, flatAt, STREET } from '@/game/moving/scene/places';
import type { vHouseMovingDialog } from '@/game/moving/views/vHouseMovingDialog';
import type { Play } from '@/headless';

// Plays the house moves: a player who carries the pieces with the stick and the buttons of the scene.

export const scene = () => Reflect.get(globalThis, 'vHouseMovingDialog') as vHouseMovingDialog;

/** Begins a job in the street. `crew`: the ids of the workers, 1 keeps the list. */
export async function arrive(play: Play, taskId: number, crew: readonly number[] = [1, PLAYER]): Promise<void> {
  const { mgrHouseMoving } = play.game;
  mgrHouseMoving.unlockHouseMoving();
  mgrHouseMoving.generateTask();
  Object.assign(mgrHouseMoving.getCurTaskInfo()!, { taskId, taskState: 2, receivedWorkerIds: [...crew] });
  mgrHouseMoving.bInExcution = true;
  play.game.mgrDirector.openDialog('vHouseMovingDialog', {}, true);
  await play.appears('vHouseMovingDialog', 20);
  await play.live({ seconds: 0.5 });
}
export async function ring(play: Play, says: string): Promise<void> {
  await walk(play, { x: STREET.bell.x - 20, y: -40 });
  await play.tap('vHouseMovingDialog/按门铃');
  await play.appears('vStoryDialog', 5);
  await play.live({ seconds: 1.5 });
  await play.tap(`vStoryDialog/${says}`);
  await play.live({ seconds: 1 });
}
export const rightWord = (): string => scene().row.secretSignal;

export const role = () => scene().houseMovingController!.houseMovingRoleController!;
/** The two methods that the stick on the screen calls. */
const stick = () => role() as unknown as { move(direction: Point): void; stand(): void };
const ended = () => !scene() || scene().bOver;
/** Walks straight to a point. Returns false if something else happened first. */
export async function walk(play: Play, to: Point, near = 12): Promise<boolean> {
  for (let i = 0; i < 400 && !ended(); i++) {
    const { x, y } = role().node;
    const [dx, dy] = [to.x - x, to.y - y];
    const far = Math.hypot(dx, dy);
    // Near enough, or moved to another part of the scene by a door.
    if (far < near || far > 1800) break;
    stick().move({ x: dx / far, y: dy / far });
    await play.live({ seconds: Math.min(0.1, far / 300) });
  }
  if (ended()) return false;
  stick().stand();
  await play.live({ seconds: 0.1 });
  const { x, y } = role().node;
  return Math.hypot(to.x - x, to.y - y) < 40;
}

/** Picks up pieces until none fits on the pile any more. */
async function load(play: Play): Promise<void> {
  const { y } = flatAt(scene().floor);
  for (let tries = 0; tries < 14 && !ended(); tries++) {
    const carried = role();
    const next = scene()
      .items.filter(({ isValid, node }) => isValid && node.active)
      .filter(
        (item) =>
          item.itemType !== 3 && (item.bApart ? !carried.isHaveItem() : carried.canShowTake(item.itemId) && !carried.isMoveItemOverLoad(item)),
      )
      .sort(
        (a, b) => Math.hypot(a.node.x - carried.node.x, a.node.y - carried.node.y) - Math.hypot(b.node.x - carried.node.x, b.node.y - carried.node.y),
      )[0];
    if (!next) return;
    await walk(play, { x: next.node.x, y: Math.max(y - 270, Math.min(y + 40, next.node.y - 8)) });
    await play.live({ seconds: 0.3 });
    const button = next.getNodeBtn();
    if (next.node.active && button?.isValid) scene().clickItems(button.toWorld());
    await play.live({ seconds: next.animSpine ? 1.3 : 0.4 });
  }
}

/** Takes as much as the player can carry, and brings it down to the van. */
export async function trip(play: Play, by: 'stairs' | 'lift'): Promise<void> {
  const { floor } = scene();
  const { x, y } = flatAt(floor);
  await load(play);
  if (ended()) return;
  if (floor > 1) {
    await walk(play, { x, y: y + 20 });
    await walk(play, { x, y: y + 84 });
  }
  if (floor === 1) {
    await walk(play, { x, y: y - 60 });
    await walk(play, { x: x + FLAT.enter.x, y: y + FLAT.enter.y });
  } else if (by === 'lift') {
    await walk(play, { x: x + FLAT.lift.x, y: y + 88 });
    for (let i = 0; i < 90 && !ended() && !scene().isInOut(); i++) {
      const button = ['进去', '叫电梯'].find((name) => play.shows(`vHouseMovingDialog/${name}`));
      if (button && i % 4 === 0) await play.tap(`vHouseMovingDialog/${button}`).catch(() => {});
      await play.live({ seconds: 0.5 });
    }
  } else {
    await walk(play, { x: x + FLAT.stairs.x, y: y + FLAT.stairs.y }, 4);
    await play.live({ seconds: 0.3 });
    await goDownstairs(play);
  }
  if (ended()) return;
  await play.live({ seconds: 0.3 });
  await putDown(play);
}
async function goDownstairs(play: Play): Promise<void> {
  const exit = doorOfWell(1);
  for (let i = 0; i < 600 && !ended() && scene().isInCorridor(); i++) {
    stick().move({ x: exit.x > role().node.x ? 1 : -1, y: 0 });
    await play.live({ seconds: 0.1 });
  }
}
async function putDown(play: Play): Promise<void> {
  await walk(play, { x: STREET.put.x - 60, y: STREET.put.y });
  if (ended() || !role().isHaveItem()) return;
  await play.tap('vHouseMovingDialog/放下');
  await play.live({ seconds: 0.4 });
}
/** Goes up to the door of the flat. */
export async function goUp(play: Play): Promise<void> {
  await walk(play, { x: STREET.door.x, y: STREET.door.y - 10 }, 4);
  await play.live({ seconds: 0.4 });
}

/** Does the next step towards the end of a move, wherever the player stands. */
export async function comeToAnEnd(play: Play): Promise<void> {
  const { houseMovingController, buttonEarlyEnd } = scene();
  if (!houseMovingController!.bCodeSuccess) await ring(play, rightWord());
  else if (buttonEarlyEnd.node.active) {
    await play.tap('vHouseMovingDialog/收工');
    await play.tap('vPromptDialog/确定');
  } else if (scene().isInCorridor()) await goDownstairs(play);
  // Takes the lift, because a cart can't use the stairs.
  else if (!scene().isInOut()) await trip(play, 'lift');
  else if (role().isHaveItem()) await putDown(play);
  else await goUp(play);
}

/** Moves one family together with another worker, and returns the pay in 元. */
export async function moveHouse(play: Play, taskId: number): Promise<number> {
  const before = play.gold;
  await arrive(play, taskId, [1, PLAYER, 4]);
  await ring(play, rightWord());
  const bLeft = () => !scene().bOver && scene().houseMovingController!.getRestItems().length > 0;
  const by = taskId % 2 ? 'stairs' : 'lift';
  while (bLeft()) {
    await trip(play, by);
    // The player looks round for some seconds, as a real one does.
    await play.live({ seconds: 4 });
    if (bLeft()) await goUp(play);
  }
  // If the other workers took the last piece while the player went up, the player has to come down again.
  if (!scene().bOver && !scene().isInOut()) await trip(play, by);
  await play.appears('vHouseMovingOverDialog', 120);
  await play.live({ seconds: 1 });
  const pay = play.gold - before;
  await play.closeAll();
  return pay;
}
