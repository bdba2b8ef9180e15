import type { ItemReason } from '@/cfgIds';
import { onceForAll } from '@/engine/platform/onceForAll';
import { MapData } from '@/world/MapData';
import { Const, E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

import { MsgHandler } from '@/zvframework/MsgHandler';
import { random } from '@/zvframework/tools/random';
import { EXPRESSION } from './EXPRESSION';
import { compile, type Getter, parse, type Test, type Value } from './syntax';

const bodyStates: Record<string, (typeof E_PLAYER_STATE)[keyof typeof E_PLAYER_STATE]> = {
  fe: E_PLAYER_STATE.feel,
  fu: E_PLAYER_STATE.full,
  he: E_PLAYER_STATE.healthy,
};

/** Texts in tables that say when something holds ("LEVEL>3&&RANDOM(1,4)==1") and what something does ("fe+5;mo-100"). */
export class Condition {
  /** Thousands of actors ask the same few texts again and again. */
  private static readonly parsed = new Map<string, Test>();
  private static readonly reported = new Set<string>();
  /** Commands of features, from files of their `world/` folders. */
  static readonly commands = new Map<string, (value: string) => void>();

  /** `getter` is asked first for every name; what it does not know, the terms of the game may. An empty text always holds. */
  static tryAnalysisCondition(text: string | null | undefined, getter?: Getter | null): boolean {
    if (!text) return true;
    return Condition.test(text, getter, getter !== undefined);
  }
  /** With `bAll` the getter hears of every name. The terms of the game only look: what is decided already need not ask them. */
  private static test(text: string, getter: Getter | null | undefined, bAll: boolean): boolean {
    return (Condition.parsed.get(text) ?? Condition.read(text))(getter, bAll);
  }

  /** Whether a row's condition holds, for walks through many rows: a spoilt text does not hold, and is named once, instead of stopping all others. */
  static holds(text: string | null | undefined, row: string, getter?: Getter | null): boolean {
    try {
      return !text || Condition.test(text, getter, false);
    } catch (error) {
      const where = `${row}: ${text}`;
      if (!Condition.reported.has(where)) console.error(where, error);
      Condition.reported.add(where);
      return false;
    }
  }

  private static read(text: string): Test {
    const drawn = Condition.__analysisRandomCondition(text);
    // What is drawn holds once.
    if (drawn !== text) return compile(parse(drawn), EXPRESSION.word);
    const test = compile(
      onceForAll('conditions', [text], () => parse(text)),
      EXPRESSION.word,
    );
    Condition.parsed.set(text, test);
    return test;
  }

  private static __analysisRandomCondition(text: string): string {
    let drawn = text;
    for (let at = drawn.indexOf('RANDOM'); at >= 0; at = drawn.indexOf('RANDOM')) {
      const found = /^RANDOM\((\d+),(\d+)\)/.exec(drawn.slice(at));
      if (!found) throw new Error(`${drawn} 条件配置错误: 随机数格式错误`);
      drawn = drawn.slice(0, at) + random(Number(found[1]), Number(found[2])) + drawn.slice(at + found[0].length);
    }
    return drawn;
  }

  static getAttriValueById(identifier: string): Value {
    return EXPRESSION.getAttriValueById(identifier);
  }

  /** "fe+5;mo-100;addItem:1001": changes and commands, one after the other. */
  static useEffect(effects: string | null | undefined, reason: ItemReason): void {
    for (const item of effects?.split(';') ?? []) {
      const name = /[0-9A-z]+/.exec(item)?.[0];
      if (!name) continue;
      const rest = item.replace(name, '');
      const value = rest.slice(1);
      const amount = Number.parseFloat(value);
      if (rest.startsWith(':')) Condition.command(name, value);
      else if (Number.isNaN(amount)) continue;
      else if (rest.startsWith('+')) Condition.addAttris(name, amount, reason);
      else if (rest.startsWith('-')) Condition.addAttris(name, -amount, reason);
    }
  }

  static addAttris(name: string, value: number, reason: ItemReason): void {
    const state = bodyStates[name];
    if (state) game.mgrPlayerState.addStateByType(state, value);
    else if (name === 'mo') game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, value, reason);
  }

  private static command(name: string, value: string): void {
    if (name === 'goto') {
      // Not from the map itself: the title has conditions already, and no map.
      const point = MapData.getPathPointData(value);
      if (point) MsgHandler.sendMsg('MSG_MOVE_TO_POS', point);
    } else if (name === 'addItem') {
      const itemId = Number.parseInt(value, 10);
      const before = game.mgrBag.getItemAmount(itemId);
      game.mgrBag.addItemAmount(itemId, 1, '');
      // Some things can't be had twice, or not at all.
      if (game.mgrBag.getItemAmount(itemId) > before) game.mgrTip.addGotItemTip(itemId, 1);
    } else Condition.commands.get(name)?.(value);
  }
}
