import type { Effect } from '@/game/options/rows';
import type { Given, ViewName } from '@/zvframework/view/view';

/** Opens a screen, and tells it what it is about. The compiler knows what each screen wants to be told. */
export const opens = <Name extends ViewName>(view: Name, context?: Given<Name>): Extract<Effect, { do: 'open' }> => ({
  do: 'open',
  view,
  ...(context && { context }),
});
