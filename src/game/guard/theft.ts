import { cfg } from '@/cfg';

/** Returns the thief's disguise in a theft, and the bystanders. */
export function disguiseOf(triggerId: number) {
  const trigger = cfg.get_thief_trigger_db(triggerId);
  return trigger && (trigger.type === 0 ? cfg.get_thief_normal_pretend_db(trigger.pretendId) : cfg.get_thief_perfect_pretend_db(trigger.pretendId));
}
