import { isAboutToTap, isAfterSomething } from '@/world/busy';
import type { Terms } from '@/world/condition/EXPRESSION';

export const terms: Terms = {
  /** 1 while the player only stands or walks about, and isn't about to do anything else. */
  FREE: () => Number(!isAfterSomething() && !isAboutToTap()),
};
