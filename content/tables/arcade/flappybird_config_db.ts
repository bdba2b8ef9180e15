import { rows } from '@/cfg';

export default rows('flappybird_config_db', 'screens', [
  {
    id: 1,
    // The speed rises about twice a minute: by then players are used to the earlier speed.
    pipingSpeedX: [
      [0, 150],
      [10, 162],
      [20, 174],
      [35, 186],
      [50, 198],
      [75, 210],
      [100, 220],
      [101, 220],
    ],
    moveYRatio: 0.25,
    pipingOffsetY: [10, 40, 70],
    pipingSpaceHeight: 150,
    pipingSpeedY: 40,
    pipingStayTime: 1,
    rewards: [
      [5, 1],
      [15, 2],
      [30, 3],
      [50, 5],
    ],
    heartNum: 3,
    addScoreNum: 1,
    scorelv: [0, 8, 18, 32, 50],
    reviveInvincibleTime: 5,

    invincibleNum: 2,
    invincibleScore: 1,
    invincibleActiveTime: 7,
    invincibleRoute1Num: [2, 3, 4, 5],
    invincibleRoute2Num: [3, 3.6, 4.2, 5],

    controlStayTime: 7,
    controlActiveTime: 7,
    // Speed of the pipes, and seconds of steering, by level. Route 1 is fast and brings points quickly; route 2 is slow and safe.
    controlRoute1Array: [
      [230, 7],
      [245, 8],
      [260, 9],
      [275, 10],
    ],
    controlRoute2Array: [
      [120, 9],
      [116, 10],
      [112, 12],
      [108, 14],
    ],

    addHeartNum: 2,
    addHeartRoute1Num: [2, 2, 3, 3],
    addHeartRoute2Num: [9, 8, 7, 6],

    bulletTime: 1,
    bulletActiveTime: 3,
    bulletStayTime: 5,
    bulletRoute1Num: [2, 3, 4, 5],
    bulletRoute2Num: [2, 3, 4, 5],

    // Route 1: each shadow brings more points. Route 2: one more shadow at each level.
    separationRoute1Num: [3, 3, 3, 3],
    separationRoute2Num: [2, 3, 4, 5],

    transferStayTime: 3,
    transferActiveTime: 8,
    transferSpeed: 480,
    transferRoute1Array: [
      [3.6, 10],
      [4.2, 10],
      [4.8, 10],
      [5.4, 10],
    ],
    transferRoute2Array: [
      [3, 9],
      [3, 8.5],
      [3, 8],
      [3, 7.5],
    ],
  },
]);
