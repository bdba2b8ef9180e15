import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { E_DRIVE_TEST_STATE } from './licence';

const stages = Object.keys(E_DRIVE_TEST_STATE);

export const terms: Terms = {
  /** The subject under way at the driving school: 0 before enrolling, 5 with the licence. */
  DRIVING: () => stages.indexOf(game.mgrDrivingTest.state),
  /** Cars of the player, those not picked up included. */
  CARS: () => game.mgrCar.getCarAmount(),
  CARWAITING: () => Number(game.mgrCar.haveCarPickUp()),
};
