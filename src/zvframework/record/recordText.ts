import { game } from '../game';
import { TimeVersion } from '../TimeVersion';
import { packText, unpackText } from './compress';
import { VERSION } from './recordKeys';
import { type GameRecord, type Part, readJson } from './recordLayouts';

/** "2024年11月02日-00时48分00秒" as a moment. */
const versionTime = (id: string): number =>
  new Date(
    id.replace('年', '/').replace('月', '/').replace('日', '').replace('-', ' ').replace('时', ':').replace('分', ':').replace('秒', ''),
  ).getTime();
/** True when B was made at the same time as A or later. */
export const compareVersionId = (a: string, b: string): boolean => versionTime(b) >= versionTime(a);

/** The whole save as it leaves this device. */
export const wholeText = (record: GameRecord): string => JSON.stringify({ ...record, [VERSION]: 2, writtenBy: TimeVersion.time });
export const isFromNewer = ({ writtenBy }: Part): boolean => Boolean(writtenBy) && !compareVersionId(String(writtenBy), TimeVersion.time);

/** Both lives for a file that any browser takes back, with all that they have not yet written. */
export function packLives(): string {
  game.mgrRecord.forceRecord();
  return packText(wholeText(game.mgrRecord.getAllRecord()));
}
/** Throws on whatever is not such a text from its first sign to its last. */
export function readLives(text: string): GameRecord | 'newer' {
  const stored = readJson(unpackText(text.trim())) as Part;
  if (stored[VERSION] !== 2 || typeof stored.writtenBy !== 'string') throw new Error('this is no save of both lives');
  if (isFromNewer(stored)) return 'newer';
  const record = game.mgrRecord.transferRecord2CurrentVersion(stored);
  if (!game.mgrRecord.getRecordDays(record).some(Boolean)) throw new Error('nobody has lived in this save');
  return record;
}
