import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { ZVSdkManager } from '@/zvsdk/ZVSdkManager';

/** A channel with other games to try. */
async function otherGames(): Promise<void> {
  await prepareScene('town');
  const game = (index: number, appName: string, rewards: [number, number][], bReceived = false) => ({
    index,
    url: 'https://games.invalid/picture.png',
    appName,
    rewards,
    bReceived,
  });
  Object.assign(ZVSdkManager.getInstance().channelInfo, {
    isSupportJumpList: true,
    jumpInfo: [
      game(1, '小镇钓鱼', [[2, 20]]),
      game(2, '一起盖房子', [[104001002, 3]]),
      game(3, '猫咪邮局', [[105000001, 1]], true),
      game(4, '数星星', []),
    ],
  });
}

export default {
  scenes: { otherGames },
  views: { vDragonBoatRewardDetailDialog: () => ({ itemId: 8111 }) },
} satisfies Samples;
