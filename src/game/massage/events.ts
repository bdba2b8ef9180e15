/*
 * Picks rows of the massage tables for one masseur: the opening event, the topics for small talk,
 * the skill for a service and the closing event. Rows are first narrowed by plain fields, then by
 * their `Condition`, and chance decides among those left. When no condition holds, both event
 * pickers log an error, but only the closing one falls back to rows that don't fit.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import type { MASSAGE_SERVICE } from './mgrMassage';
import type { MassageEndEventRow, MassageEventRow, MassageSkillRow } from './rows';

/** The first event of a visit. */
export function firstEvent(therapistId: number, service: MASSAGE_SERVICE, getter: Getter): MassageEventRow | undefined {
  const fits = Object.values(cfg.get_massage_event_db_map()).filter(
    (row) =>
      row.bFirst && row.therapistId === therapistId && row.item === service && Condition.holds(row.Condition, `massage_event_db ${row.id}`, getter),
  );
  if (fits.length === 0) console.error('错误: 找到合适的事件');
  return randomOne(fits);
}

/** Topics that fit the masseur's favour. */
export function phaseTalks(therapistId: number): number[] {
  const row = game.mgrMassage.getNpcConversationId(therapistId);
  if (!row) return [];
  const fits = (id: number) => Condition.holds(cfg.get_massage_event_conversation_db(id)?.Condition, `massage_event_conversation_db ${id}`);
  // Takes at most one topic from each of the three lists, in their order. A list without a fitting
  // id adds an empty array, which `flatMap` drops, so the result has 0 to 3 ids.
  return [row.conversationIds1, row.conversationIds2, row.conversationIds3].flatMap((ids) => randomOne(ids.filter(fits)) ?? []);
}

/** A masseur's skill for a service. */
export function skillOf(therapistId: number, service: MASSAGE_SERVICE): MassageSkillRow {
  const skills = cfg.get_massage_therapist_db(therapistId)!.skillIds.map((id) => cfg.get_massage_skill_db(id)!);
  // The `!` relies on the tables: each masseur needs a skill for every service that is asked for
  // here, as `Treatment` reads its `id` and `consumeTime` unchecked.
  return skills.find(({ item }) => item === service)!;
}
/** The last event of a visit: one that fits, or else any. */
export function endEvent(therapistId: number, service: MASSAGE_SERVICE, getter: Getter): MassageEndEventRow | undefined {
  const all = Object.values(cfg.get_massage_end_event_db_map()).filter((row) => row.therapistId === therapistId && row.serviceType === service);
  const fits = all.filter((row) => Condition.holds(row.Condition, `massage_end_event_db ${row.id}`, getter));
  if (fits.length === 0) console.error(`没有找到结算事件! ${therapistId} ${service}`);
  return randomOne(fits.length > 0 ? fits : all);
}
