import { keptSaves, openKept } from '../test/keptSave';
import type { AssetOutput } from './assetOutput';

const who = { 1: '哥哥', 2: '姐姐' };

/** Packs the saves that the tests open, for testers who begin in the middle of a life. */
export function packRecords(out: AssetOutput): void {
  const records = keptSaves().map((name) => {
    const { life, texts, belongings } = openKept(name);
    return { desc: `${who[life]} 第${belongings.day}天 ${name}`, recordStr: new Map(texts).get(`ROLE${life}`)! };
  });
  out.file('cfg/record_local', 'json', JSON.stringify(records));
}
