import type { Step } from '@/world/clock/runSteps';

/**
 * What features do now and then while the town is open, also under menus: every so many seconds (0: in each frame), with the seconds since
 * the last time as the argument.
 */
export const panelCallbacks: readonly { every: number; step: Step }[] = [
  { every: 0.3, step: ['mgrDay', 'updateMainTask'] },
  { every: 0.3, step: ['mgrSecondHand', 'tryUpdateNpcInfo'] },
  { every: 0.3, step: ['mgrHouseMoving', 'tryGenerateTask'] },
  { every: 0.3, step: ['mgrPlot', 'tryUpdate'] },
  { every: 0.3, step: ['mgrContracter', 'tryUpdate'] },
  { every: 0, step: ['mgrDelivery', 'tryUpdate'] },
  { every: 0.3, step: ['mgrSecurityGuard', 'tryFinishJob'] },
  { every: 0, step: ['mgrDrivingTest', 'update'] },
  { every: 1, step: ['mgrWarOrder', 'update'] },
  { every: 0.3, step: ['mgrNewPet', 'checkPetSkinState'] },
  { every: 0.3, step: ['mgrMapPedestrain', 'tryUpdate'] },
  { every: 0.3, step: ['mgrMapBuild', 'tryUpdate'] },
  { every: 0.3, step: ['mgrZevEduRovAdido', 'tryUpdate'] },
  { every: 0.3, step: ['mgrRanch', 'tryUpdate'] },
  { every: 0.3, step: ['mgrTraveler', 'tryUpdate'] },
  { every: 0.3, step: ['mgrRadioStation', 'tryUpData'] },
  { every: 0.3, step: ['mgrDisassemblyRegroup', 'tryUpdata'] },
  { every: 0.3, step: ['mgrNpcBehavior', 'tryUpdata'] },
  { every: 0, step: ['mgrOutdoorLive', 'updateOutdoorLive'] },
  { every: 0.3, step: ['mgrFarmWorker', 'tryUpdate'] },
  { every: 1, step: ['mgrPostbox', 'tryUpdate'] },
  { every: 1, step: ['mgrStall', 'tryRing'] },
  { every: 0.3, step: ['mgrMoneyTree', 'tryResetShakeCount'] },
  { every: 0.3, step: ['mgrBrother', 'updateBrotherState'] },
  { every: 0.3, step: ['mgrPig', 'tryUpdate'] },
];
