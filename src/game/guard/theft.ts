import { cfg } from '@/cfg';

/** The thief's disguise in a theft, with the bystanders. */
export function disguiseOf(triggerId: number) {
  const trigger = cfg.get_thief_trigger_db(triggerId);
  return trigger && (trigger.type === 0 ? cfg.get_thief_normal_pretend_db(trigger.pretendId) : cfg.get_thief_perfect_pretend_db(trigger.pretendId));
}
