import { GUIDE } from '@/cfgIds';
import type { vMaterialSteelWorkshopDialog } from '@/game/materials/views/vMaterialSteelWorkshopDialog';
import type { vMaterialTileWorkshopDialog } from '@/game/materials/views/vMaterialTileWorkshopDialog';
import type { vMaterialWoodWorkshopDialog } from '@/game/materials/views/vMaterialWoodWorkshopDialog';
import type { Play } from '@/headless';

/** Real seconds in an hour of the game. */
const HOUR = 60;
export const HALL_HOURS = 4;
const STEP = 0.1;
/** `KNOT`: half the width of a knot in the wood. `LOG_PRICE`: mean price of a log in 元. `LOTS`: times that the player buys a lot of logs. */
const [KNOT, LOG_PRICE, LOTS] = [34, 45, 6] as const;

const hall = <T>(play: Play): T => Reflect.get(globalThis, play.dialogs().at(-1)!) as T;

/** Marks the tutorials of the steel, wood and tile halls as seen. */
export function knowsHalls({ game: { mgrGuide, mgrMaterialsFactory: factory } }: Play): void {
  mgrGuide.forceFinishGuide(GUIDE.tiles);
  factory.openedSteelExplain();
  factory.openedWoodExplain();
  factory.openedTileExplain();
}
/** Works in one of the halls for four hours and returns the 元 earned. `work` is called ten times a second. */
async function workIn(play: Play, view: string, work: () => void): Promise<number> {
  await play.open(view);
  await play.step(1);
  const before = play.gold;
  for (let time = 0; time < HALL_HOURS * HOUR; time += STEP) {
    work();
    await play.live({ seconds: STEP });
  }
  return play.gold - before;
}

/** Seconds between two taps of a player who knows what to do. */
const SECONDS_BETWEEN_TAPS = 0.4;
/**
 * Returns what a player does in the steel hall: every `thinks` seconds they fill an empty furnace, or turn the marked wheels as often as the marks
 * say.
 */
export function steelHand(play: Play, { controller }: vMaterialSteelWorkshopDialog, thinks: number): (dt: number) => void {
  let rest = thinks;
  let wheels: number[] = [];
  return (dt) => {
    rest -= dt;
    if (rest > 0) return;
    const empty = [1, 2].find((furnace) => controller.isCanAddSteel(furnace));
    const wheel = wheels.shift();
    if (wheel) controller.turnWheel(wheel);
    else if (empty && play.game.mgrMaterialsFactory.getCurRestSteel() > 0) controller.addSteel(empty);
    else {
      wheels = controller.nodePipeInfo.flatMap(({ turn, taps }, i) => Array(turn.active ? Number(/\d/.exec(taps.string)) : 0).fill(i + 1));
      if (wheels.length > 0) controller.turnWheel(wheels.shift()!);
      else return;
    }
    rest = wheels.length > 0 ? Math.min(SECONDS_BETWEEN_TAPS, thinks) : thinks;
  };
}
/** Works in the steel hall, as its marks ask. Returns the 元 earned. */
export function pourSteel(play: Play, thinks = 1): Promise<number> {
  knowsHalls(play);
  play.game.mgrMaterialsFactory.setRestSteel(10);
  let hand: ReturnType<typeof steelHand>;
  return workIn(play, 'vMaterialSteelWorkshopDialog', () => {
    hand ??= steelHand(play, hall<vMaterialSteelWorkshopDialog>(play), thinks);
    hand(STEP);
  });
}

/** Buys logs, and cuts the pieces between their knots. Returns the 元 earned, less the price of the logs. */
export async function sawWood(play: Play): Promise<number> {
  knowsHalls(play);
  const { mgrMaterialsFactory: factory } = play.game;
  for (let i = 0; i < LOTS; i++) {
    factory.generateDailyWoodsInfo();
    factory.buyWoods(1);
  }
  const had = factory.getHaveWoodNum();
  const earned = await workIn(play, 'vMaterialWoodWorkshopDialog', () => {
    const { FSM, wood } = hall<vMaterialWoodWorkshopDialog>(play);
    if (FSM.getCurState() !== 1 || FSM.getNextState() !== 1 || !wood) return;
    const { flaws, width } = (wood as unknown as { shape: { width: number; flaws: { x: number }[] } }).shape;
    const rest = (wood as unknown as { rest: number }).rest;
    const knot = Math.max(...flaws.map(({ x }) => x).filter((x) => x - KNOT < rest));
    const at = rest > knot + KNOT + 30 ? knot + KNOT : knot - KNOT;
    wood.node.x = width / 2 - Math.max(8, at);
    FSM.setNextState(2);
  });
  return earned - LOG_PRICE * (had - factory.getHaveWoodNum());
}

/** Keeps the strength of the glaze near the value that the order asks for. Returns the 元 earned, less the cost. */
export async function glazeTiles(play: Play): Promise<number> {
  knowsHalls(play);
  const earned = await workIn(play, 'vMaterialTileWorkshopDialog', () => {
    const tiles = hall<vMaterialTileWorkshopDialog>(play);
    const { order, FSM } = tiles;
    if (FSM.getNextState() === 3) FSM.setNextState(2);
    if (!order) return;
    tiles.curUseTileId = order.tileId;
    if (tiles.concentration > order.orderConcentration + 5) tiles.bOpenSwitch = false;
    if (tiles.concentration < order.orderConcentration - 5) tiles.bOpenSwitch = true;
  });
  return earned - hall<vMaterialTileWorkshopDialog>(play).cost;
}
