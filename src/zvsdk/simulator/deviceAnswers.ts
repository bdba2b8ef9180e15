import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { ZVTools } from '../ZVTools';
import { type Answers, FAILURE, SECOND, type Simulation, SUCCESS } from './Simulation';

const recording: Record<string, number> = { start: 1, pause: 2, resume: 3, stop: 4 };

/** Places where platforms put buttons of their own over the game: x and y as parts of the screen, then the size. */
const masks: Record<string, [ccx: number, ccy: number, width: number, height: number][]> = {
  headline: [[0.97, 0.97, 140, 70]],
  weixin: [[0.97, 0.97, 140, 70]],
  kuaishou: [
    [0.97, 0.97, 140, 70],
    [0.05, 0.97, 70, 70],
  ],
  oppo: [
    [0.8, 0.98, 60, 60],
    [0.97, 0.98, 60, 60],
  ],
  vivo: [
    [0.97, 0.97, 140, 70],
    [0, 0.5, 60, 60],
    [1, 0.5, 60, 60],
  ],
};

/** Answers for other games, sharing, recording, and the functions of a device. */
export const deviceAnswers = (sim: Simulation): Answers => {
  const { moduleCheckerManager: checker, channelInfo } = sim.sdk;
  let clipboard = '';
  /** Number of visitors: each share of the game brings one. */
  let friends = 0;
  /** Answers for functions with screens of their own. Players aren't offered them, so their answer is a no. */
  const offered = (question: string, command: string): Answers[string] => {
    return ({ userData }) => void sim.ask(question, command, { userData }, { usual: false });
  };
  const eachMask = (channel: string, react: (key: string, mask: [number, number, number, number]) => void): void => {
    const chosen = channel === 'all' ? Object.keys(masks) : Object.hasOwn(masks, channel) ? [channel] : [];
    if (chosen.length === 0) console.error('no mask of the channel', channel);
    for (const name of chosen) for (const [i, mask] of masks[name]!.entries()) react(`${name}${i}`, mask);
  };

  return {
    [CMD.CMD_OPEN_SHARE]: ({ userData = '' }) => {
      if (sim.ask('模拟分享', CMD.CMD_SHARE_RESULT, { userData }, { usual: false })) friends++;
    },
    [CMD.CMD_QUERY_SHARE]: ({ userData }) => sim.answer(CMD.CMD_QUERY_SHARE_RESULT, { ...SUCCESS, count: friends, userData }),
    [CMD.CMD_SHARE_GAME_VIDEO]: offered('模拟分享视频', CMD.CMD_SHARE_GAME_VIDEO_RESULT),
    [CMD.CMD_ADD_GAME_TO_MY_FAVORITE]: offered('模拟添加到收藏', CMD.CMD_ADD_GAME_TO_MY_FAVORITE_RESULT),
    [CMD.CMD_INSTALL_SHORTCUT]: offered('模拟添加快捷键图标', CMD.CMD_INSTALL_SHORTCUT_RESULT),
    [CMD.CMD_OPEN_REVIEW]: offered('模拟评价', CMD.CMD_OPEN_REVIEW_RESULT),
    [CMD.CMD_ADD_SUBSCRIBE]: offered('模拟订阅', CMD.CMD_ADD_SUBSCRIBE_RESULT),
    [CMD.CMD_JOIN_GROUP]: offered('模拟加入粉丝群', CMD.CMD_JOIN_GROUP_RESULT),
    [CMD.CMD_LAUNCH_REWARD]: offered('模拟侧边栏', CMD.CMD_LAUNCH_REWARD_RESULT),
    [CMD.CMD_FOLLOW_OFFICIAL_ACCOUNT]: ({ type = 1, userData }) =>
      void sim.ask('模拟关注抖音号', CMD.CMD_FOLLOW_OFFICIAL_ACCOUNT_RESULT, { type, userData }, { usual: false }),
    [CMD.CMD_RECORDER_GAME_VIDEO]: ({ action, type }) =>
      void sim.ask(
        '模拟录屏行为',
        CMD.CMD_RECORDER_GAME_VIDEO_RESULT,
        { action, type },
        { usual: false, yes: () => ({ code: recording[action] ?? 0 }) },
      ),
    [CMD.CMD_JUMP_TO_VIDEO_VIEW]: ({ userData = '' }) =>
      void sim.ask(
        '模拟获取排行榜',
        CMD.CMD_JUMP_TO_VIDEO_VIEW_RESULT,
        { userData },
        { usual: false, yes: () => ({ msg: '跳转视频成功' }), no: { msg: '跳转视频失败' } },
      ),
    [CMD.CMD_OPEN_ADVANCED_SETTING]: () => {},

    // Only for a host without a clipboard: one that exists answers first.
    [CMD.CMD_SET_CLIPBOARD_DATA]: ({ clipboardData = '', userData }) => {
      if (sim.ask('模拟设置剪切板内容', CMD.CMD_SET_CLIPBOARD_DATA_RESULT, { clipboardData, userData })) clipboard = String(clipboardData);
    },
    [CMD.CMD_GET_CLIPBOARD_DATA]: ({ userData }) =>
      void sim.ask(
        '模拟获取剪切板内容',
        CMD.CMD_GET_CLIPBOARD_DATA_RESULT,
        { userData },
        { yes: () => ({ clipboardData: clipboard }), no: { clipboardData: '' } },
      ),
    [CMD.CMD_PHONE_VIBRATE]: ({ userData, type, intensity }) =>
      void sim.ask(
        '模拟手机振动功能打开',
        CMD.CMD_PHONE_VIBRATE_RESULT,
        { userData, type, intensity },
        { yes: () => ({ msg: 'success' }), no: { msg: 'fail' } },
      ),
    [CMD.CMD_OPEN_URL]: ({ userData, url }) =>
      void sim.ask(
        '模拟跳转页面下载应用功能打开',
        CMD.CMD_OPEN_URL_RESULT,
        { userData, url },
        { usual: false, yes: () => ({ msg: 'success' }), no: { msg: 'fail' } },
      ),

    [CMD.CMD_SHOW_CHANNEL_MASK]: ({ channel = 'all' }) =>
      eachMask(channel, (key, [x, y, width, height]) => checker.showReferenceRect(key, x, y, width, height, x, y)),
    [CMD.CMD_CLOSE_CHANNEL_MASK]: ({ channel = 'all' }) => eachMask(channel, (key) => checker.hideReferenceRect(key)),

    [CMD.CMD_OPEN_JUMP]: ({ type, userData, count }) => {
      const { isSupportJumpList, jumpInfo } = channelInfo;
      if (!isSupportJumpList) {
        sim.answer(CMD.CMD_OPEN_JUMP_RESULT, { code: 0, msg: 'isSupportJumpList false' });
        return;
      }
      const single = type === 'single';
      const first = single ? ZVConfig.getNumber('i_sdk_jump_single_random_length') || jumpInfo.length : jumpInfo.length;
      const left = jumpInfo.slice(0, Math.max(1, first));
      const wanted = single ? 1 : Number(count) > 0 ? Number(count) : left.length;
      const picked = new Set(Array.from({ length: Math.min(wanted, left.length) }, () => left.splice(ZVTools.random(left.length) - 1, 1)[0]));
      const entries = jumpInfo.filter((entry) => picked.has(entry));
      sim.ask('模拟打开互推成功', CMD.CMD_OPEN_JUMP_RESULT, { type, userData }, { yes: () => ({ jumpInfo: entries }), no: { jumpInfo: [] } });
    },
    [CMD.CMD_JUMP_OTHER_GAME]: ({ gameIndex, type, userData }) => {
      const entry = channelInfo.jumpInfo.find(({ index }) => String(index) === String(gameIndex));
      if (!entry) {
        sim.answer(CMD.CMD_JUMP_OTHER_GAME_RESULT, { code: 0, msg: 'gameIndex错误，互推游戏未找到', userData });
        return;
      }
      if (!sim.ask('模拟跳转游戏', CMD.CMD_JUMP_OTHER_GAME_RESULT, { userData }) || type !== 'reward') return;
      const reward = (result: object, rewards: unknown[]) =>
        sim.answer(CMD.CMD_JUMP_OTHER_GAME_REWARD_RESULT, { ...result, userData, rewards }, SECOND);
      const again = ZVConfig.get('i_sdk_weixin_jump_game_reward_type') !== undefined;
      if (!sim._confirm('模拟跳转成功 确定（发奖） 取消（不发奖）')) reward({ ...FAILURE, msg: '模拟：跳转未完成，不能发奖' }, []);
      else if (entry.bReceived && !again) reward({ ...FAILURE, msg: '已领取' }, []);
      else {
        entry.bReceived = true;
        reward(SUCCESS, entry.rewards);
      }
    },
  };
};
