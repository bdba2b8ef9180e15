/*
 * Holds the knots that the logs' `flawIds` refer to, so ids in use there must stay.
 */
import { rows } from '@/cfg';

export default rows('wood_workshop_wood_flaw_db', 'common', [
  { id: 1, icon: 'game/woodworks/knot1', height: 38 },
  { id: 2, icon: 'game/woodworks/knot2', height: 38 },
  { id: 3, icon: 'game/woodworks/knot3', height: 38 },
]);
