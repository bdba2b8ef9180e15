import { game } from '@/zvframework/game';
import { Base64 } from '@/zvframework/record/Base64';
import { decompress } from '@/zvframework/record/compress';
import { mgrRecord } from '@/zvframework/record/mgrRecord';
import { ROLES, roleKey, roleOfKey } from '@/zvframework/record/recordKeys';
import { type Part, readJson } from '@/zvframework/record/recordLayouts';
import { replaceRecord } from '@/zvframework/record/replaceRecord';

/** Reads a save that a player or tester has pasted: compressed, wrapped in a call, or plain. */
export function inputCompressedRecord(text: string): boolean {
  let plain = text;
  try {
    plain = decompress(Base64.decode(text));
  } catch {
    // The text was not compressed, so it is read as it stands.
  }
  return _debugImportRecordJson(plain.replace("mgrGameTimer.inputCurRecord('", '').replace(/'\);?\s*$/, ''));
}
export function _debugImportRecordJson(text: string): boolean {
  try {
    const record = readJson(text);
    if (typeof record !== 'object' || record === null || Object.keys(record).length === 0) throw new Error('this is no record');
    return replaceRecord('inputCompressedRecord', mgrRecord.transferRecord2CurrentVersion(besideTheOther(record as Part)), '导入存档完成！');
  } catch (error) {
    console.warn(error);
    return game.mgrTip.refuse('加载存档数据失败!');
  }
}
/** Adds the other life to a pasted record that holds only one, as `outputCurRecord` writes it. */
function besideTheOther(record: Part): Part {
  const role = ROLES.find((one) => roleKey('day', one) in record && Object.keys(record).every((key) => roleOfKey(key) === one));
  return role ? { ...structuredClone(mgrRecord.getAllRecord()), [`ROLE${role}`]: record } : record;
}
