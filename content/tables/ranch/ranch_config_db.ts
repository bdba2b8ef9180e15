/*
 * Holds the ranch's settings in one row and ties two of them to steps of the ranch story.
 */
import { idOf } from '#content/goods/ranch';
import { BREEDING, THIEVES } from '#content/tables/ranch/ranch.story';
import { rows } from '@/cfg';
import { RANCH_ANIM_TYPE, RANCH_GENDER } from '@/game/ranch/codes';

/**
 * The milking hours 8 and 16 are also told to the player in the story's tip about the first milk.
 * The plot ids are imported, so they follow when a step is renumbered.
 */
export default rows('ranch_config_db', 'common', [
  {
    id: 1,
    cattleTouchTime: [7, 14],
    cattleOutMilkTime: [8, 16],
    grassPrice: 0.5,
    grassMaxAmount: 600,
    breedCapacity: 3,
    cattleLvMax: 5,
    matingPlot: BREEDING,
    matingCattleId: idOf(RANCH_ANIM_TYPE.cattle, 'AB', 3, RANCH_GENDER.female),
    nightUnlockPlot: THIEVES,
    nightEvent: 88,
    birthCowFull: 0.6,
    birthCowFell: 0.8,
    adWaterPullUp: 0.06,
    adPhonographToFellUp: 4,
    matterGrassInterval: 2,
    matterGrassRatio: 0.25,
    dungMost: 2,
  },
]);
