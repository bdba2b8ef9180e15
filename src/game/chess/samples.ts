import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { PLAYER } from './mgrChessCommunicationPart';

export default {
  views: {
    vChineseChessDialog: () => ({ pos: 1 }),
    vChineseChessFightDialog: () => ({ npcId: 1, mapName: 'initMap3', player2: 4 }),
    vChineseSettlementDialog: () => ({ reward: 145, winCount: 4, loseCount: 1 }),
  },
  fills: {
    vChineseChessDialog: () => Object.assign(game.mgrChessCommunicationPart.getTableState(1), { player1: PLAYER, player2: 4 }),
  },
} satisfies Samples;
