import { isAboutToTap, isAfterSomething } from '@/world/busy';
import type { Terms } from '@/world/condition/EXPRESSION';

export const terms: Terms = {
  /** 1 while the player only stands or walks about, and has an ear for others. */
  FREE: () => Number(!isAfterSomething() && !isAboutToTap()),
};
