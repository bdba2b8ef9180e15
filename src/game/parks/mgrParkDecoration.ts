import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { GameController } from '@/world/control/GameController';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { mapOf } from '@/zvframework/tools/shape';

/** Map position from which the player sees the first places for decorations, and the people exercising beside them. */
const LOOKOUT = { x: 3290, y: -590 } as const;

/** Decorations in 永兴公园. They stay in the bag as well: each item in the bag can be put up once. */
export class mgrParkDecoration extends GameManager {
  static override readonly RECORD_KEY = 'mgrParkDecoration';
  private static gridItemIds: Record<number, number> = {};
  private static bDecoration = false;
  private static curGridId = 0;

  static override onLoad(): void {
    mgrParkDecoration.gridItemIds = mgrParkDecoration.read({ gridItemIds: mapOf(0) }).gridItemIds;
    mgrParkDecoration.bDecoration = false;
    mgrParkDecoration.curGridId = 0;
  }
  static saveRecord(): void {
    mgrParkDecoration.save({ gridItemIds: mgrParkDecoration.gridItemIds });
  }

  static getGridItemIds(): Readonly<Record<number, number>> {
    return mgrParkDecoration.gridItemIds;
  }
  /** Item at a place; 0 for none. */
  static getGridItemId(gridId: number): number {
    return mgrParkDecoration.gridItemIds[gridId] ?? 0;
  }
  static setGridItemId(gridId: number, itemId: number): void {
    mgrParkDecoration.gridItemIds[gridId] = itemId;
    mgrParkDecoration.saveRecord();
    MsgHandler.sendMsg('MSG_PARK_GRID_DEC_CHANGE', { gridId, decId: itemId } satisfies GridChange);
  }
  /** Returns the items that can stand at a place: those of which the bag holds more than are put up, and the item standing there. */
  static getOfferedItems(gridId: number): number[] {
    if (!gridId) return [];
    const elsewhere = Object.entries(mgrParkDecoration.gridItemIds).filter(([id, itemId]) => Number(id) !== gridId && itemId);
    const standing = (item: number) => elsewhere.filter(([, itemId]) => itemId === item).length;
    return Object.values(cfg.get_park_decoration_item_db_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) > standing(id));
  }
  static isHaveParkItem(): boolean {
    return Object.values(cfg.get_park_decoration_item_db_map()).some(({ id }) => game.mgrBag.getItemAmount(id) > 0);
  }
  static debugAddItems(): void {
    cfg.forDb_park_decoration_item_db((_id, { id }) => void game.mgrBag.addItemAmount(id, 1, ''));
  }

  // ——— decorating

  static isDecoration(): boolean {
    return mgrParkDecoration.bDecoration;
  }
  static enterDecoration(): void {
    mgrParkDecoration.bDecoration = true;
  }
  static outDecoration(): void {
    mgrParkDecoration.setCurGridId(0);
    mgrParkDecoration.bDecoration = false;
  }
  static getCurGridId(): number {
    return mgrParkDecoration.curGridId;
  }
  static setCurGridId(gridId: number): void {
    if (gridId === mgrParkDecoration.curGridId) return;
    mgrParkDecoration.curGridId = gridId;
    MsgHandler.sendMsg('MSG_PARK_CUR_GRID_CHANGE');
  }

  static readonly verbs: VerbsOf<'park.decorate'> = {
    'park.decorate': {
      run: () => {
        mgrParkDecoration.enterDecoration();
        GameController.ins?.moveToPos(LOOKOUT);
      },
    },
  };
}

/** Payload of `MSG_PARK_GRID_DEC_CHANGE`; `decId` is 0 when the decoration was removed. */
export interface GridChange {
  gridId: number;
  decId: number;
}

declare module '@/game/options/rows' {
  interface Verbs {
    'park.decorate': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrParkDecoration: typeof mgrParkDecoration;
  }
}
