import { platform } from '@/engine/platform/platform';
import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { ZVSdkManager } from '../ZVSdkManager';
import { type Answers, FAILURE, type Simulation, SUCCESS } from './Simulation';

const recording: Record<string, number> = { start: 1, pause: 2, resume: 3, stop: 4 };

/** Jumps to other games, sharing, recording, and what a device can do. */
export const deviceAnswers = (sim: Simulation): Answers => {
  let clipboardData = '';
  const plain = (question: string, command: string) => {
    return ({ userData }: { userData?: unknown }) =>
      sim.ask(
        `${question} 确定（成功） 取消（失败）`,
        command,
        () => ({ ...SUCCESS, userData }),
        () => ({ ...FAILURE, userData }),
      );
  };
  const jumps = () => ZVSdkManager.getInstance().channelInfo.result;

  return {
    [CMD.CMD_OPEN_SHARE]: plain('模拟分享', CMD.CMD_SHARE_RESULT),
    [CMD.CMD_QUERY_SHARE]: ({ userData }) => sim.answer(CMD.CMD_QUERY_SHARE_RESULT, { ...SUCCESS, count: 0, userData }),
    [CMD.CMD_SHARE_GAME_VIDEO]: plain('模拟分享视频', CMD.CMD_SHARE_GAME_VIDEO_RESULT),
    [CMD.CMD_ADD_GAME_TO_MY_FAVORITE]: plain('模拟添加到收藏', CMD.CMD_ADD_GAME_TO_MY_FAVORITE_RESULT),
    [CMD.CMD_INSTALL_SHORTCUT]: plain('模拟添加快捷键图标', CMD.CMD_INSTALL_SHORTCUT_RESULT),
    [CMD.CMD_OPEN_REVIEW]: plain('模拟评价', CMD.CMD_OPEN_REVIEW_RESULT),
    [CMD.CMD_ADD_SUBSCRIBE]: plain('模拟订阅', CMD.CMD_ADD_SUBSCRIBE_RESULT),
    [CMD.CMD_JOIN_GROUP]: plain('模拟加入粉丝群', CMD.CMD_JOIN_GROUP_RESULT),
    [CMD.CMD_LAUNCH_REWARD]: plain('模拟侧边栏', CMD.CMD_LAUNCH_REWARD_RESULT),
    [CMD.CMD_JUMP_LEISURE_SUBJECT]: plain('模拟跳转更多精彩', CMD.CMD_JUMP_LEISURE_SUBJECT_RESULT),
    [CMD.CMD_PHONE_VIBRATE]: ({ userData, type, intensity }) =>
      sim.answer(CMD.CMD_PHONE_VIBRATE_RESULT, { code: 1, msg: 'success', userData, type, intensity }),
    [CMD.CMD_OPEN_URL]: ({ userData, url }) => sim.answer(CMD.CMD_OPEN_URL_RESULT, { code: 0, msg: 'fail', userData, url }),
    [CMD.CMD_FOLLOW_OFFICIAL_ACCOUNT]: ({ type = 1, userData }) =>
      sim.ask(
        '模拟关注抖音号 确定（成功） 取消（失败）',
        CMD.CMD_FOLLOW_OFFICIAL_ACCOUNT_RESULT,
        () => ({ ...SUCCESS, type, userData }),
        () => ({ ...FAILURE, type, userData }),
      ),
    [CMD.CMD_RECORDER_GAME_VIDEO]: ({ action, type }) =>
      sim.ask(
        '模拟录屏行为 确定（成功） 取消（失败）',
        CMD.CMD_RECORDER_GAME_VIDEO_RESULT,
        () => ({ code: recording[String(action)] ?? 0, action, type, msg: SUCCESS.msg }),
        () => ({ ...FAILURE, action, type }),
      ),
    [CMD.CMD_JUMP_TO_VIDEO_VIEW]: ({ userData = '' }) =>
      sim.ask(
        '模拟获取排行榜 确定（成功） 取消（失败）',
        CMD.CMD_JUMP_TO_VIDEO_VIEW_RESULT,
        () => ({ code: 1, msg: '跳转视频成功', userData }),
        () => ({ code: 0, msg: '跳转视频失败', userData }),
      ),

    [CMD.CMD_SET_CLIPBOARD_DATA]: (data) => {
      clipboardData = String(data.clipboardData ?? '');
      sim.answer(CMD.CMD_SET_CLIPBOARD_DATA_RESULT, { ...SUCCESS, clipboardData, userData: data.userData });
    },
    [CMD.CMD_GET_CLIPBOARD_DATA]: ({ userData }) => sim.answer(CMD.CMD_GET_CLIPBOARD_DATA_RESULT, { ...SUCCESS, clipboardData, userData }),

    [CMD.CMD_OPEN_JUMP]: ({ type, userData, count }) => {
      const { isSupportJumpList, jumpInfo } = jumps();
      if (!isSupportJumpList) {
        sim.answer(CMD.CMD_OPEN_JUMP_RESULT, { code: 0, msg: 'isSupportJumpList false' });
        return;
      }
      const single = type === 'single';
      const among = single
        ? Math.max(1, Math.min(jumpInfo.length, ZVConfig.getNumber('i_sdk_jump_single_random_length') || jumpInfo.length))
        : jumpInfo.length;
      const wanted = Math.min(jumpInfo.length, single ? 1 : Number(count) > 0 ? Number(count) : jumpInfo.length);
      const left = jumpInfo.slice(0, among);
      const picked = new Set(Array.from({ length: Math.min(wanted, among) }, () => left.splice(Math.floor(platform.random() * left.length), 1)[0]!));
      sim.ask(
        '模拟打开互推成功 确定（成功） 取消（失败）',
        CMD.CMD_OPEN_JUMP_RESULT,
        () => ({ ...SUCCESS, type, userData, jumpInfo: jumpInfo.filter((entry) => picked.has(entry)) }),
        () => ({ ...FAILURE, type, userData, jumpInfo: [] }),
      );
    },
    [CMD.CMD_JUMP_OTHER_GAME]: ({ gameIndex, type, userData }) => {
      const entry = jumps().jumpInfo.find(({ index }) => String(index) === String(gameIndex));
      if (!entry) {
        sim.answer(CMD.CMD_JUMP_OTHER_GAME_RESULT, { code: 0, msg: 'gameIndex错误，互推游戏未找到', userData });
        return;
      }
      const went = sim.confirm('模拟跳转游戏 确定（成功） 取消（失败）');
      sim.answer(CMD.CMD_JUMP_OTHER_GAME_RESULT, { ...(went ? SUCCESS : FAILURE), userData });
      if (!went || type !== 'reward') return;
      const again = ZVConfig.get('i_sdk_weixin_jump_game_reward_type') !== undefined;
      const reward = (data: object) => sim.answer(CMD.CMD_JUMP_OTHER_GAME_REWARD_RESULT, { userData, ...data }, false, 0.2);
      if (!sim.confirm('模拟跳转成功 确定（发奖） 取消（不发奖）')) reward({ code: 0, msg: '模拟：跳转未完成，不能发奖', rewards: [] });
      else if (entry.bReceived && !again) reward({ code: 0, msg: '已领取', rewards: [] });
      else {
        entry.bReceived = true;
        reward({ ...SUCCESS, rewards: entry.rewards });
      }
    },
  };
};
