import { CMD } from '../ZVConsts';
import { ZVSdkManager } from '../ZVSdkManager';
import { type Answers, FAILURE, type Simulation, SUCCESS } from './Simulation';

/** How long a simulated video lasts, in seconds. */
const VIDEO = 1;
const VIDEO_SLOT = '4';

/** Videos cost a player nothing here; the game's own cool-downs and daily counts keep its economy whole. */
export const adAnswers = (sim: Simulation): Answers => ({
  [CMD.CMD_OPEN_ADV]: ({ advId, userData = '', tag }) => {
    const yes = sim.confirm('模拟广告 确定（成功） 取消（失败）');
    const delay = String(advId) === VIDEO_SLOT ? VIDEO : undefined;
    sim.answer(CMD.CMD_OPEN_ADV_RESULT, { ...(yes ? SUCCESS : FAILURE), advId, userData, tag }, false, delay);
  },
  [CMD.CMD_CLOSE_ADV]: ({ advId, userData = '' }) => sim.answer(CMD.CMD_CLOSE_ADV_RESULT, { ...SUCCESS, advId, userData }),
  [CMD.CMD_OPEN_GRID_AD]: ({ type = '', userData = '' }) => sim.answer(CMD.CMD_OPEN_GRID_AD_RESULT, { ...FAILURE, type, userData }),
  [CMD.CMD_CLOSE_GRID_AD]: ({ type = '', userData = '' }) => sim.answer(CMD.CMD_CLOSE_GRID_AD_RESULT, { ...SUCCESS, type, userData }),

  [CMD.CMD_OPEN_PAY]: ({ payId, userData = '' }) => {
    const point = ZVSdkManager.getInstance().channelInfo.result.payInfo[String(payId)];
    if (!point) {
      sim.answer(CMD.CMD_PAY_RESULT, { code: 0, msg: '计费点未找到', payId, userData });
      return;
    }
    sim.ask(
      '模拟支付 确定（成功） 取消（失败）',
      CMD.CMD_PAY_RESULT,
      () => ({ ...SUCCESS, payId, userData }),
      () => ({ code: '0', msg: FAILURE.msg, payId, userData }),
    );
  },
  [CMD.CMD_USE_CDKEY]: () =>
    sim.ask(
      '模拟兑换码 确定（成功） 取消（失败）',
      CMD.CMD_USE_CDKEY_RESULT,
      () => ({ code: 1, data: [{ goodsid: 2, count: 100 }], message: '兑换成功' }),
      () => ({ code: 0, data: [], message: '兑换码无效' }),
    ),
  // Nothing is counted on the test channel.
  [CMD.CMD_VASTLOG_SERVER]: () => {},
  [CMD.CMD_POST_VASTLOG]: () => {},
});
