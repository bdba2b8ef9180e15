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

/** Reads the texts in tables that say when something holds ("LEVEL>3&&RANDOM(1,4)==1") and what it does ("fe+5;mo-100"). */
export class Condition {
  /** Parsed texts, because thousands of actors ask the same few again and again. */
  private static readonly parsed = new Map<string, Test>();
  private static readonly reported = new Set<string>();
  /** Commands of features, registered by files of their `world/` folders. */
  static readonly commands = new Map<string, (value: string) => void>();

  /** Returns whether a text holds; an empty one always does. `getter` is asked first for each name, then the terms of the game. */
  static tryAnalysisCondition(text: string | null | undefined, getter?: Getter | null): boolean {
    if (!text) return true;
    return Condition.test(text, getter, getter !== undefined);
  }
  /**
   * `bAll`: `getter` is asked for every name, also after the result is certain. The terms of the game are then skipped, because they have no side
   * effects.
   */
  private static test(text: string, getter: Getter | null | undefined, bAll: boolean): boolean {
    return (Condition.parsed.get(text) ?? Condition.read(text))(getter, bAll);
  }

  /**
   * Returns whether a row's condition holds. A broken text counts as false and is reported once, so that it doesn't stop a loop through many rows.
   */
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
    // A text with a drawn number isn't kept: the next check must draw again.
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

  /** Carries out a text such as "fe+5;mo-100;addItem:1001": changes of values, and commands. */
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
      // Read from `MapData`, because the title screen has conditions but no map.
      const point = MapData.getPathPointData(value);
      if (point) MsgHandler.sendMsg('MSG_MOVE_TO_POS', point);
    } else if (name === 'addItem') {
      const itemId = Number.parseInt(value, 10);
      const before = game.mgrBag.getItemAmount(itemId);
      game.mgrBag.addItemAmount(itemId, 1, '');
      // The bag refuses some items, such as a second one of a kind: those aren't announced.
      if (game.mgrBag.getItemAmount(itemId) > before) game.mgrTip.addGotItemTip(itemId, 1);
    } else Condition.commands.get(name)?.(value);
  }
}
