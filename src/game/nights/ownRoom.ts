import { CLOCK, GUITAR, ROOM_EVENINGS, ROOM_THINGS, TELESCOPE } from '#content/goods/savedFor';
import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { scenePicture } from '@/kit/windowSky';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Width of the pictures of rooms for which the places of things are given. */
const PICTURE_WIDTH = 1440;
const POTTED_PLANT = 104_002_008;
/** The step in which the sister drives a nail into the wall. */
const NAIL = 30_000_620;
/** Steps in which the sister gets her hairpin back, and wears it again. */
const [PIN_BACK, PIN_WORN] = [206_207_080, 206_207_120];

interface Brought {
  /** Distance from the middle of the picture. */
  x: number;
  y: number;
  size: { width: number; height: number };
  /** Degrees, counterclockwise. */
  turn?: number;
  /** Shown only if the player owns this item. */
  itemId?: number;
  /** The picture, if it isn't the icon of the item. */
  path?: string;
  isHere?(): boolean;
  /**
   * `says`: the sister's words when the thing is tapped. `evening`: what she and 小满, her little brother, do with it in the evening, a row of
   * `fix_NPC_option_db`.
   */
  says?: string;
  evening?: number;
}
/** Called when a thing in the room is tapped. */
type Touched = (says: string, evening?: number) => void;
const isTold = (): boolean => DialogBase.CUR_VIEWS.vStoryDialog !== undefined;
/** Whether the nail is in the wall, also while its story is still being told. */
const isNailed = (): boolean => game.mgrPlot.isTaskFinished(NAIL) || (game.mgrPlot.isTaskObtain(NAIL) && isTold());
/** Whether a thing that was bought for a wish is unpacked. It stays packed until the story in which the sister and 小满 set it up. */
const isUnpacked = (wishId: number): boolean => game.mgrPlot.getTaskState(wishId) !== E_TASK_STATE.Finished || isTold();
/** Whether the sister and 小满 have sat on the carpet tonight, and so are barefoot. */
export const isBarefoot = (): boolean => game.mgrOptions.isUsed({ id: ROOM_EVENINGS.rug, once: 'day' });
const square = (side: number) => ({ width: side, height: side });
/** Things that the sister brings into the simplest room, which has no furniture of its own. The better rooms are furnished. */
const brought: readonly Brought[] = [
  {
    x: 40,
    y: -150,
    size: { width: 460, height: 300 },
    path: 'game/furniture/redCarpet',
    itemId: ROOM_THINGS.rug,
    isHere: () => isUnpacked(206_004_960),
    says: '红的。冬天踩着也不冷。',
    evening: ROOM_EVENINGS.rug,
  },
  {
    x: -20,
    y: -20,
    size: { width: 128, height: 260 },
    path: 'game/furniture/floorLamp',
    itemId: ROOM_THINGS.lamp,
    isHere: () => isUnpacked(206_004_970),
    says: '它一亮，墙就不空了。',
    evening: ROOM_EVENINGS.lamp,
  },
  {
    x: 200,
    y: -20,
    size: { width: 208, height: 260 },
    path: 'game/furniture/aquarium',
    itemId: ROOM_THINGS.fishTank,
    isHere: () => isUnpacked(206_004_980),
    says: '两条鱼，谁也不欠谁。',
    evening: ROOM_EVENINGS.fishTank,
  },
  {
    x: 566,
    y: -76,
    size: square(128),
    path: 'game/home/mirrorTable',
    isHere: () => game.mgrPlot.isTaskFinished(PIN_BACK),
    says: '镜子里那个，也攒着钱呢。',
  },
  { x: 300, y: -206, size: { width: 112, height: 30 }, path: 'game/home/shoesOff', isHere: isBarefoot },
  {
    x: 542,
    y: -74,
    size: { width: 70, height: 34 },
    path: 'game/home/hairpin',
    isHere: () => game.mgrPlot.isTaskFinished(PIN_BACK) && !game.mgrPlot.isTaskFinished(PIN_WORN),
    says: '让它先认认家，过两天再戴。',
  },
  { x: 352, y: 168, size: { width: 130, height: 98 }, path: 'game/home/sistersPhoto', isHere: isNailed, says: '钉子歪了，照片没歪。' },
  { x: 474, y: -74, size: square(130), turn: 32, itemId: GUITAR, says: '它会三个和弦，我也会三个。' },
  { x: 182, y: 98, size: square(54), itemId: POTTED_PLANT, says: '它也往亮的地方长。' },
  { x: 324, y: 46, size: square(76), itemId: TELESCOPE, says: '白天看它，它看墙。' },
  { x: 382, y: -42, size: square(58), itemId: CLOCK, says: '它走它的，我歇我的。' },
];

const isThere = ({ itemId, isHere }: Brought): boolean => (!itemId || game.mgrBag.getItemAmountIncludeWarehouse(itemId) > 0) && (isHere?.() ?? true);

const here = (): readonly Brought[] => (game.mgrRentHouse.getRoomByDay() === 'roomPoorDay' ? brought.filter(isThere) : []);
const pictureOf = ({ path, itemId }: Brought): string => path ?? cfg.get_item_template_db(itemId!)!.icon;

/** The pictures of these things, for a dialog to load first, so that nothing appears later than the walls. */
export const ownPictures = (): { path: string; assetType: AssetKind }[] =>
  here().map((thing) => ({ path: pictureOf(thing), assetType: ASSET.spriteFrame }));
/** Puts the player's things into the picture of the rented room. `width`: of this picture. `fOnTouch`: called when a thing is tapped. */
export function furnish(room: Node, width = PICTURE_WIDTH, fOnTouch?: Touched): void {
  const scale = width / PICTURE_WIDTH;
  for (const one of here()) {
    const { x, y, size, turn = 0, says, evening } = one;
    const thing = room.addChild(picture(pictureOf(one), size)).setPosition(x * scale, y * scale);
    Object.assign(thing, { scale, angle: turn });
    if (fOnTouch && says) registerTouchHandler(thing, () => fOnTouch(says, evening));
  }
}
/** Draws the rented room by day, with the sky in its window. */
export function drawRoom(width = Math.max(PICTURE_WIDTH, engine.width), fOnTouch?: Touched): Node {
  const room = scenePicture(game.mgrRentHouse.getRoomByDay(), width);
  furnish(room, width, fOnTouch);
  return room;
}
