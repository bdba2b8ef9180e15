import type { Effect } from '@/game/options/rows';
import type { Given, ViewName } from '@/zvframework/view/view';

/** Returns the effect that opens a screen. The compiler checks that `context` holds what this screen needs. */
export const opens = <Name extends ViewName>(view: Name, context?: Given<Name>): Extract<Effect, { do: 'open' }> => ({
  do: 'open',
  view,
  ...(context && { context }),
});
