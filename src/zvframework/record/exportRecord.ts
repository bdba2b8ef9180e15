import { Const } from '../Const';
import { game } from '../game';
import { packText, unpackText } from './compress';
import type { RsaCipher } from './RsaCipher';
import { type GameRecord, type Part, readJson } from './recordLayouts';
import { replaceRecord } from './replaceRecord';

interface ExportedRecord {
  head: { date: string; openId?: string | undefined };
  data: Part;
}

/** Loads the cipher when a screen needs it for the first time. */
export const loadRsaCipher = async (): Promise<typeof RsaCipher> => (await import('./RsaCipher')).RsaCipher;

/** Returns the whole save as a text for the same player on another device, or false if no keys are set. */
export async function doExportRecordOut(): Promise<string | false> {
  const record = { head: { date: '', openId: game.mgrSdk.openId }, data: game.mgrRecord.getAllRecord() };
  const Cipher = await loadRsaCipher();
  try {
    const text = new Cipher(Const.PUBLICK_KEY1).encryptUnicodeLong(packText(JSON.stringify(record)));
    if (text) console.log('导出存档 KB:', text.length / 1024);
    return text;
  } catch (error) {
    console.warn('the key for exporting saves is missing or broken', error);
    return false;
  }
}

const isRecord = (value: unknown): value is ExportedRecord => {
  const { head, data } = (value ?? {}) as Partial<ExportedRecord>;
  return typeof head === 'object' && head !== null && typeof data === 'object' && data !== null;
};

/** Replaces this game with an exported one. Anything but a save of the same user changes nothing. */
export async function doExportRecordIn(text: string): Promise<void> {
  const Cipher = await loadRsaCipher();
  let head: ExportedRecord['head'];
  let record: GameRecord;
  try {
    // The setting is stored with one "=" too many.
    const key = Const.PRIVATE_KEY1.replace(/=(?=[^=]*$)/, '');
    const packed = new Cipher(key).decryptUnicodeLong(text.trim());
    const read = readJson(unpackText(packed || ''));
    if (!isRecord(read)) throw new Error('this is no exported save');
    head = read.head;
    record = game.mgrRecord.transferRecord2CurrentVersion(read.data);
  } catch (error) {
    console.error('解析存档失败 doExportRecordIn error', error);
    game.mgrTip.showMsgTip('解析存档失败');
    return;
  }
  if ((head.openId ?? undefined) !== (game.mgrSdk.openId ?? undefined)) {
    game.mgrTip.showMsgTip('此存档与当前用户不匹配，请使用当前用户的存档');
    return;
  }
  replaceRecord('doExportRecordIn', record, '载入存档成功');
}

/** Takes over the save of another account, which was sent as a letter. Returns whether it was accepted, because only then the letter is used up. */
export function doRecordMoveEnter(recordStr: string): boolean {
  try {
    const record = game.mgrRecord.transferRecord2CurrentVersion(readJson(unpackText(recordStr)) as Part);
    return replaceRecord('doRecordMoveEnter', record, '载入存档成功');
  } catch (error) {
    console.error(error);
    return game.mgrTip.refuse('载入存档失败');
  }
}
