import type { Samples } from '@/play/samples';

export default {
  views: {
    vChineseChessDialog: () => ({ pos: 1 }),
    vChineseChessFightDialog: () => ({ npcId: 1, mapName: 'initMap3', player2: 4 }),
    vChineseSettlementDialog: () => ({ reward: 145, winCount: 4, loseCount: 1 }),
  },
} satisfies Samples;
