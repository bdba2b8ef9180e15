import { platform } from '@/engine/platform/platform';
import { compareClocks } from '../modules/ZVModuleDefault';
import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { ZVStorageManager } from '../ZVStorageManager';
import { ZVTools } from '../ZVTools';
import { type Answers, FAILURE, SECOND, type Simulation, SUCCESS } from './Simulation';

const CLOUD = 'cloudStorage_key';
const SAVE = 'ZVModuleDavirIvuv.userData';
const user = { avatarUrl: '', gender: 1, nickName: '模拟用户' };
const listed = (place: number, score: number): string =>
  JSON.stringify({ headUrl: '', nickName: `user_name_${place}`, userId: `userid_${place}`, score, videoId: `video_id_${place}`, selfFlag: false });

/** Answers for the account, the save in the cloud, and the server's clock. `readLocal`: reads the storage itself, not what this run remembers. */
export const accountAnswers = (sim: Simulation, readLocal: (key: string) => string | null): Answers => {
  const storage = ZVStorageManager.getInstance();
  const code = (question: string, command: string, echo: object = {}) => sim.answer(command, { code: sim._confirm(question) ? 1 : 0, ...echo });
  const markUser = (key: string, style: { x?: number; y?: number } = {}) =>
    sim.sdk.moduleCheckerManager.showReferenceRect(key, style.x ?? 0, style.y ?? 0, 100, 100, 0, 1);

  return {
    [CMD.CMD_USER_LOGIN]: ({ userData = '' }) => code('模拟用户登录 确定（成功） 取消（失败）', CMD.CMD_USER_LOGIN_RESULT, { userData }),
    [CMD.CMD_USER_LOGIN_REPORT]: ({ userData = '' }) =>
      code('模拟用户数据上报 确定（成功） 取消（失败）', CMD.CMD_USER_LOGIN_REPORT_RESULT, { userData }),
    [CMD.CMD_USER_IS_LOGIN]: () => code('模拟用户登录状态 确定（已登录） 取消（未登录）', CMD.CMD_USER_IS_LOGIN_RESULT),
    [CMD.CMD_LOGIN_OUT]: () => code('模拟用户登出 确定（已登录） 取消（未登录）', CMD.CMD_LOGIN_OUT_RESULT),
    [CMD.CMD_GET_CHANNEL_USERID]: () =>
      sim.answer(CMD.CMD_GET_CHANNEL_USERID_RESULT, { ...SUCCESS, channelUserId: sim.sdk.channelInfo.channelUserId }),
    [CMD.CMD_GET_USER_INFO_MSG]: ({ userData = '', style }) => {
      sim.ask('模拟微信授权？', CMD.CMD_GET_USER_INFO_MSG_RESULT, { userData }, { yes: () => ({ userInfo: user }) });
      markUser('getUserInfoMsg', style);
    },
    [CMD.CMD_OPEN_USERINFO_ACCREDIT_BUTTON]: ({ userData = '', style }) => {
      if (!sim._confirm('模拟创建微信用户信息授权按钮？ 确定（成功） 取消（失败）')) {
        sim.answer(CMD.CMD_OPEN_USERINFO_ACCREDIT_BUTTON_RESULT, { code: 0, msg: '用户已授权', userData });
        return;
      }
      markUser('AccreditButton', style);
      sim.answer(CMD.CMD_OPEN_USERINFO_ACCREDIT_BUTTON_RESULT, { code: 1, msg: '创建用户信息授权按钮成功', userData });
      sim.answer(CMD.CMD_GET_USER_INFO_MSG_RESULT, { ...SUCCESS, userData, userInfo: user }, SECOND);
    },

    // The platform's own rank list is only simulated. The boards of the game are really stored.
    [CMD.CMD_SAVE_RANK_DATA]: () => void sim.ask('模拟上传排行榜数据', CMD.CMD_SAVE_RANK_DATA_RESULT, {}),
    [CMD.CMD_GET_RANK_DATA]: ({ rankType }) => {
      const yes = sim._confirm('模拟获取排行榜 确定（成功） 取消（失败）');
      sim.answer(
        CMD.CMD_GET_RANK_DATA_RESULT,
        yes ? { ...SUCCESS, rankType, list: { 1: listed(1, 100), 2: listed(2, 95) } } : { code: 0, msg: '模拟空白', list: {} },
      );
    },

    [CMD.CMD_SAVE_USER_DATA]: ({ userData = '' }) => {
      const kept = sim._confirm('模拟用户存档 确定（成功） 取消（失败）') && storage.setStorage(SAVE, String(userData));
      sim.answer(CMD.CMD_SAVE_USER_DATA_RESULT, kept ? SUCCESS : FAILURE);
    },
    [CMD.CMD_GET_USER_DATA]: () =>
      void sim.ask(
        '模拟获取用户存档',
        CMD.CMD_GET_USER_DATA_RESULT,
        {},
        { yes: () => ({ userData: storage.getStorage(SAVE) ?? '' }), no: { userData: '' } },
      ),

    [CMD.CMD_SET_USER_CLOUD_STORAGE]: ({ data = '', userData = '' }) => {
      const kept = storage.setStorage(CLOUD, String(data));
      sim.answer(CMD.CMD_SET_USER_CLOUD_STORAGE_RESULT, { ...(kept ? { code: 1, msg: '保存成功' } : { code: 0, msg: '空间不足' }), userData });
    },
    [CMD.CMD_GET_USER_CLOUD_STORAGE]: ({ userData = '' }) => {
      // Without a cloud, an old copy must not bring back what the player has given up since.
      const data = (sim.sdk.channelInfo.isSupportUserCloudStorage && readLocal(CLOUD)) || '';
      // A short wait, because the game doesn't start before this answer.
      const delay = ZVConfig.getNumber('i_sdk_simulator_wait') ? ZVTools.random(200, 2000) / 1000 : 0.01;
      sim.answer(CMD.CMD_GET_USER_CLOUD_STORAGE_RESULT, { code: 1, msg: '获取成功', userData, data }, delay, true);
    },

    [CMD.CMD_CHECK_TIME_CHANGE]: () => {
      const answer = (bChange: boolean | null, serverTime: number, timeDeferenceLimit: number, delay?: number) =>
        sim.answer(CMD.CMD_CHECK_TIME_CHANGE_RESULT, { bChange: bChange ?? false, serverTime, timeDeferenceLimit }, delay, true);
      if (ZVConfig.getText('s_sdk_common_checktime_url')) compareClocks((...result) => answer(...result, 0));
      // Without a time server the device's clock has to do. With no time at all, the postbox would stay closed.
      else answer(false, platform.now(), ZVConfig.getNumber('i_sdk_common_checktime_deferenceLimit', 300_000));
    },
  };
};
