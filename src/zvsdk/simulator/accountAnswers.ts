import { platform } from '@/engine/platform/platform';
import { httpGet } from '@/zvframework/tools/http';
import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { ZVStorageManager } from '../ZVStorageManager';
import { type Answers, FAILURE, type Simulation, SUCCESS } from './Simulation';

const CLOUD = 'cloudStorage_key';
const SAVE = 'ZVModuleDavirIvuv.userData';
const user = { avatarUrl: '', gender: 1, nickName: '模拟用户' };

/** Who is playing, the save in the cloud, and the server's clock. */
export const accountAnswers = (sim: Simulation): Answers => ({
  [CMD.CMD_USER_LOGIN]: ({ userData = '' }) =>
    sim.ask(
      '模拟用户登录 确定（成功） 取消（失败）',
      CMD.CMD_USER_LOGIN_RESULT,
      () => ({ code: 1, userData }),
      () => ({ code: 0, userData }),
    ),
  [CMD.CMD_USER_LOGIN_REPORT]: ({ userData = '' }) =>
    sim.ask(
      '模拟用户数据上报 确定（成功） 取消（失败）',
      CMD.CMD_USER_LOGIN_REPORT_RESULT,
      () => ({ code: 1, userData }),
      () => ({ code: 0, userData }),
    ),
  [CMD.CMD_USER_IS_LOGIN]: () =>
    sim.ask(
      '模拟用户登录状态 确定（已登录） 取消（未登录）',
      CMD.CMD_USER_IS_LOGIN_RESULT,
      () => ({ code: 1 }),
      () => ({ code: 0 }),
    ),
  [CMD.CMD_LOGIN_OUT]: () =>
    sim.ask(
      '模拟用户登出 确定（已登录） 取消（未登录）',
      CMD.CMD_LOGIN_OUT_RESULT,
      () => ({ code: 1 }),
      () => ({ code: 0 }),
    ),
  [CMD.CMD_GET_USER_INFO_MSG]: ({ userData = '' }) =>
    sim.ask(
      '模拟微信授权？ 确定（成功） 取消（失败）',
      CMD.CMD_GET_USER_INFO_MSG_RESULT,
      () => ({ ...SUCCESS, userData, userInfo: user }),
      () => ({ ...FAILURE, userData }),
    ),
  [CMD.CMD_GET_CHANNEL_USERID]: () => sim.answer(CMD.CMD_GET_CHANNEL_USERID_RESULT, { ...SUCCESS, channelUserId: 'local' }),

  [CMD.CMD_SAVE_USER_DATA]: ({ userData = '' }) =>
    sim.ask(
      '模拟用户存档 确定（成功） 取消（失败）',
      CMD.CMD_SAVE_USER_DATA_RESULT,
      () => {
        ZVStorageManager.getInstance().setStorage(SAVE, String(userData));
        return SUCCESS;
      },
      () => FAILURE,
    ),
  [CMD.CMD_GET_USER_DATA]: () =>
    sim.ask(
      '模拟获取用户存档 确定（成功） 取消（失败）',
      CMD.CMD_GET_USER_DATA_RESULT,
      () => ({ ...SUCCESS, userData: ZVStorageManager.getInstance().getStorage(SAVE) ?? '' }),
      () => ({ ...FAILURE, userData: '' }),
    ),

  [CMD.CMD_SET_USER_CLOUD_STORAGE]: ({ data = '', userData = '' }) => {
    try {
      ZVStorageManager.getInstance().setStorage(CLOUD, String(data));
      sim.answer(CMD.CMD_SET_USER_CLOUD_STORAGE_RESULT, { code: 1, msg: '保存成功', userData });
    } catch (error) {
      sim.answer(CMD.CMD_SET_USER_CLOUD_STORAGE_RESULT, { code: 0, msg: String(error), userData });
    }
  },
  [CMD.CMD_GET_USER_CLOUD_STORAGE]: ({ userData = '' }) => {
    const data = sim.readLocal(CLOUD) ?? '';
    const wait = ZVConfig.getNumber('i_sdk_simulator_wait');
    sim.answer(
      CMD.CMD_GET_USER_CLOUD_STORAGE_RESULT,
      { code: 1, msg: '获取成功', userData, data },
      true,
      wait ? (200 + platform.random() * 1800) / 1000 : 0.01,
    );
  },

  [CMD.CMD_CHECK_TIME_CHANGE]: () => {
    const limit = ZVConfig.getNumber('i_sdk_common_checktime_deferenceLimit', 300_000);
    const url = ZVConfig.get<string>('s_sdk_common_checktime_url');
    const tell = (bChange: boolean, serverTime: number) =>
      sim.answer(CMD.CMD_CHECK_TIME_CHANGE_RESULT, { bChange, serverTime, timeDeferenceLimit: limit }, true);
    // Without a time server the device's clock is the best there is.
    if (!url) tell(false, platform.now());
    else {
      httpGet({
        url,
        timeoutMillisecond: ZVConfig.getNumber('i_net_timeout', 10_000),
        success: (text) => {
          const serverTime = Number(text) || 0;
          tell(Math.abs(serverTime - platform.now()) > limit, serverTime);
        },
        fail: () => tell(false, 0),
      });
    }
  },
});
