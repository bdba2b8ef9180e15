/*
 * Moves ornaments between the bag and the street record, and writes new positions for shops and
 * ornaments alike. An ornament is either an item in the bag or an entry in the record, so placing
 * and removing cancel each other out. Both save, refresh prosperity and then send a message, so
 * listeners see the finished state.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { DecorateInfo, Placed } from '../record';
import { MAP_BUILD_TYPE, type MapBuildType } from '../rows';
import { refreshProsperity } from './prosperity';
import { getBuildInfo, getDecorateDbData, getDecorateInfo, newUid, street } from './street';

/** Places an ornament from the bag. It costs nothing else and is finished at once. */
export function tryDoCreateDecorate(areaId: number, colIdx: number, rowIdx: number, decorateId: number): boolean {
  const row = getDecorateDbData(decorateId);
  // An unknown ornament and an empty bag get the same tip, and nothing has been changed yet.
  if (!row || game.mgrBag.getItemAmount(decorateId) < 1) return game.mgrTip.refuse('需要的物品不足', true);
  game.mgrBag.addItemAmount(decorateId, -1, '');
  const info: DecorateInfo = { uid: newUid(), decorateId, areaId, colIdx, rowIdx };
  street.record.decorateInfos[info.uid] = info;
  game.mgrMapBuild.saveRecord();
  refreshProsperity();
  MsgHandler.sendMsg('MSG_MAP_BUILD_DECORATE_CREATE', { info });
  game.mgrTip.showMsgTip('修建成功');
  game.mgrTask.commitData('MSG_MAP_BUILD_CREATE_DECORATE_TYPE', 1, String(row.type));
  return true;
}
export function tryDoRemoveDecorate(uid: number): boolean {
  const info = getDecorateInfo(uid);
  // A second call for the same ornament ends here, so it is returned to the bag only once.
  if (!info) return false;
  game.mgrBag.addItemAmount(info.decorateId, 1, '');
  delete street.record.decorateInfos[uid];
  game.mgrMapBuild.saveRecord();
  refreshProsperity();
  // The entry is already gone, so listeners get just the uid and can't look up the rest.
  MsgHandler.sendMsg('MSG_MAP_BUILD_DECORATE_REMOVE', { uid });
  game.mgrTip.showMsgTip('拆除装饰成功');
  return true;
}

/** A shop or ornament that the player has moved, with its new place. */
export interface Moved {
  uid: number;
  areaId: number;
  areaColIdx: number;
  areaRowIdx: number;
  /**
   * Decides whether the uid is looked up among the shops or the ornaments.
   */
  getType(): MapBuildType;
}
/**
 * Takes the new place as given and doesn't check for room. Work in progress, goods and income go
 * on unchanged.
 */
export function changeBuildOrDecorateColRow(thing: Moved): void {
  const info: Placed | undefined = thing.getType() === MAP_BUILD_TYPE.build ? getBuildInfo(thing.uid) : getDecorateInfo(thing.uid);
  if (!info) return;
  // The moved thing and the record use different names for column and row, so they are matched one
  // by one.
  Object.assign(info, { areaId: thing.areaId, colIdx: thing.areaColIdx, rowIdx: thing.areaRowIdx });
  game.mgrMapBuild.saveRecord();
}
