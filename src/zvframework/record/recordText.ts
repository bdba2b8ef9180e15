import { game } from '../game';
import { TimeVersion } from '../TimeVersion';
import { packText, unpackText } from './compress';
import { VERSION } from './recordKeys';
import { type GameRecord, type Part, readJson } from './recordLayouts';

/** Returns the moment of a version such as "2024年11月02日-00时48分00秒". */
const versionTime = (id: string): number =>
  new Date(
    id.replace('年', '/').replace('月', '/').replace('日', '').replace('-', ' ').replace('时', ':').replace('分', ':').replace('秒', ''),
  ).getTime();
/** Whether version B is as new as A, or newer. */
export const compareVersionId = (a: string, b: string): boolean => versionTime(b) >= versionTime(a);

/** Returns the whole save as a text for other devices and the host. */
export const wholeText = (record: GameRecord): string => JSON.stringify({ ...record, [VERSION]: 2, writtenBy: TimeVersion.time });
export const isFromNewer = ({ writtenBy }: Part): boolean => Boolean(writtenBy) && !compareVersionId(String(writtenBy), TimeVersion.time);

/** Packs both lives for a file that any browser can read. Changes that aren't written yet are included. */
export function packLives(): string {
  game.mgrRecord.forceRecord();
  return packText(wholeText(game.mgrRecord.getAllRecord()));
}
/** Reads a text from `packLives`. Throws on anything else, also if only a part of the text is damaged. */
export function readLives(text: string): GameRecord | 'newer' {
  const stored = readJson(unpackText(text.trim())) as Part;
  if (stored[VERSION] !== 2 || typeof stored.writtenBy !== 'string') throw new Error('this is no save of both lives');
  if (isFromNewer(stored)) return 'newer';
  const record = game.mgrRecord.transferRecord2CurrentVersion(stored);
  if (!game.mgrRecord.getRecordDays(record).some(Boolean)) throw new Error('nobody has lived in this save');
  return record;
}
