import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { mapOf } from '@/zvframework/tools/shape';
import type { BaseAttriRow } from './rows';

/** Experience by attribute, and the levels that `base_attri_db` makes of it. */
export class mgrBaseAttribute extends GameManager {
  static override readonly RECORD_KEY = 'mgrBaseAttribute';
  private static record: { attriExps: Record<string, number> } = { attriExps: {} };

  static override onLoad(): void {
    mgrBaseAttribute.record = mgrBaseAttribute.read({ attriExps: mapOf(0) });
  }
  static saveRecord(): void {
    mgrBaseAttribute.save(mgrBaseAttribute.record);
  }

  private static levelsOf(id: number): BaseAttriRow[] {
    return Object.values(cfg.get_base_attri_db_map())
      .filter(({ attriId }) => attriId === id)
      .sort((a, b) => a.level - b.level);
  }

  /** Adds experience without saving: the caller saves once, for all that he adds. */
  static addAttriExp(id: number, exp: number): void {
    if (mgrBaseAttribute.levelsOf(id).length === 0) {
      console.error(`属性添加错误: ${id}`);
      return;
    }
    mgrBaseAttribute.record.attriExps[id] = mgrBaseAttribute.getAttriExp(id) + exp;
    MsgHandler.sendMsg('MSG_BASE_ATTRI_EXP_CHANGED', { attriId: id });
  }
  static getAttriExp(id: number): number {
    return mgrBaseAttribute.record.attriExps[id] ?? 0;
  }
  /** Beyond the last level experience goes on to count, and changes nothing. */
  static getAttriLevel(id: number): [level: number, exp: number, needExp: number] {
    const levels = mgrBaseAttribute.levelsOf(id);
    let exp = mgrBaseAttribute.getAttriExp(id);
    for (const [i, { level, needExp }] of levels.entries()) {
      if (exp < needExp) return [level, exp, needExp];
      exp -= needExp;
      if (i === levels.length - 1) return [level, exp, needExp];
    }
    return [1, exp, 0];
  }
  static getAttriData(id: number): BaseAttriRow | undefined {
    const [level] = mgrBaseAttribute.getAttriLevel(id);
    return mgrBaseAttribute.levelsOf(id).find((row) => row.level === level);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBaseAttribute: typeof mgrBaseAttribute;
  }
}
