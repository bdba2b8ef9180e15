import { person, sign, stage } from '@/world/playlet/playletStage';

const FEET = -73;

/** Builds the stage of the dream. `ground`: a picture with footprints from the player to the future self. */
export const dreamStage = (ground: string) =>
  stage(
    { ground, place: '不知道是哪儿', icon: 'crescent-moon', task: '走到那个人面前' },
    [person('nodeRole', { x: -180, y: FEET }), person('nodeFutureRole', { x: 180, y: FEET })],
    [sign('buttonPao', '你是谁？', { x: 180, y: FEET + 172 })],
  );
