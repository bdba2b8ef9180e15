import type { Samples } from '@/play/samples';

const result = () => ({ questionCount: 20, rightCount: 19, wrongCount: 1, usedTime: 312 });

export default {
  views: {
    vDrivingTestDialog: () => ({ bSimulation: true }),
    vDrivingTest4Dialog: () => ({ bSimulation: true }),
    vDrivingTestOverDialog: result,
    vDrivingTest4OverDialog: result,
  },
} satisfies Samples;
