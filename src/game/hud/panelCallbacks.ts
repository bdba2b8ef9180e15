import { type Step, step } from '@/world/clock/runSteps';

/**
 * Regular calls to the features while the town is open, even under dialogs. `every`: seconds between two calls, 0 for each frame. The argument is the
 * seconds since the last call.
 */
export const panelCallbacks: readonly { every: number; step: Step }[] = [
  { every: 0.3, step: step('mgrDay', 'updateMainTask') },
  { every: 1, step: step('mgrSecondHand', 'tryUpdateNpcInfo') },
  { every: 1, step: step('mgrHouseMoving', 'tryGenerateTask') },
  { every: 0.3, step: step('mgrPlot', 'tryUpdate') },
  { every: 1, step: step('mgrContracter', 'tryUpdate') },
  { every: 0.3, step: step('mgrDelivery', 'tryUpdate') },
  { every: 0.3, step: step('mgrSecurityGuard', 'tryFinishJob') },
  { every: 0.3, step: step('mgrShift', 'trySettle') },
  { every: 0.3, step: step('mgrDrivingTest', 'update') },
  { every: 1, step: step('mgrWarOrder', 'update') },
  { every: 1, step: step('mgrNewPet', 'checkPetSkinState') },
  { every: 1, step: step('mgrMapPedestrain', 'tryUpdate') },
  { every: 1, step: step('mgrMapBuild', 'tryUpdate') },
  { every: 1, step: step('mgrMapEvent', 'tryUpdate') },
  { every: 1, step: step('mgrHouseManor', 'tryUpdate') },
  { every: 1, step: step('mgrZevEduRovAdido', 'tryUpdate') },
  { every: 1, step: step('mgrRanch', 'tryUpdate') },
  { every: 1, step: step('mgrTraveler', 'tryUpdate') },
  { every: 1, step: step('mgrRadioStation', 'tryUpData') },
  { every: 0.3, step: step('mgrDisassemblyRegroup', 'tryUpdata') },
  { every: 0.3, step: step('mgrNpcBehavior', 'tryUpdata') },
  { every: 0, step: step('mgrOutdoorLive', 'updateOutdoorLive') },
  { every: 1, step: step('mgrPostbox', 'tryUpdate') },
  { every: 1, step: step('mgrStall', 'tryRing') },
  { every: 1, step: step('mgrMoneyTree', 'tryResetShakeCount') },
  { every: 1, step: step('mgrBrother', 'updateBrotherState') },
  { every: 1, step: step('mgrPig', 'tryUpdate') },
];
