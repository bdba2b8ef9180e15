/*
 * Sets up game states in which the dialogs of the host's features have something to show. The
 * scenes prepare the town first and then change what the channel reports. The views supply the
 * arguments of a dialog, and the fills put the managers into a fitting state.
 */
import { COP_DB_ID } from '@/cfgIds';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { ZVSdkManager } from '@/zvsdk/ZVSdkManager';

/** A channel that offers other games. */
async function otherGames(): Promise<void> {
  await prepareScene('town');
  const other = (index: number, appName: string, rewards: [number, number][], bReceived = false) => ({
    index,
    url: 'https://games.invalid/picture.png',
    appName,
    rewards,
    bReceived,
  });
  // The four games cover different cards: two with a reward to earn, one already received, and one
  // without rewards.
  Object.assign(ZVSdkManager.getInstance().channelInfo, {
    isSupportJumpList: true,
    jumpInfo: [
      other(1, '小镇钓鱼', [[2, 20]]),
      other(2, '一起盖房子', [[104001002, 3]]),
      other(3, '猫咪邮局', [[105000001, 1]], true),
      other(4, '数星星', []),
    ],
  });
}

/** A channel with all abilities. */
async function generousHost(): Promise<void> {
  await prepareScene('town');
  const { mgrChannel, mgrCop } = game;
  // `canShare` is replaced as a whole, because the flag that it reads is private to mgrChannel.
  Object.assign(mgrChannel, { _isSupportSideBar: true, _isSupportInstallShortcut: true, _isJumpLeisureEnabled: true, canShare: () => true });
  mgrCop.setRemoteValue(COP_DB_ID.kb_invite_reward, '1');
}

export default {
  scenes: { otherGames, generousHost },
  views: {
    vDragonBoatRewardDetailDialog: () => ({ itemId: 8111 }),
    // The picture is taken from the running scene, so without a GameController there is none.
    vShareDialog: () => ({ renderTexture: GameController.ins && game.mgrTip.screenShot(GameController.ins.node) }),
  },
  fills: {
    vAlphaTestGiftDialog: () => game.mgrCop.setRemoteValue('b_alpha_test', '1'),
    vInviteRewardDialog: () => {
      game.mgrTask.commitData('MSG_INVITE_PLAYER', 3);
      game.mgrTask.inviteAmount = 3;
    },
    vTiktokGroupSelectDialog: () => (game.mgrSdk.tiktokGroupNum = 4),
  },
} satisfies Samples;
