import { platform } from '@/engine/platform/platform';
import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { type Answers, FAILURE, SECOND, type Simulation, SUCCESS } from './Simulation';

/** Seconds that a simulated video takes: `VIDEO` for testers, who see one, and `NONE` for players. */
const [VIDEO, NONE] = [1, 0.05];
const VIDEO_SLOT = '4';
/** Pictures of the sample ad, for which the game's own are used. */
const samplePictures = { icon: '2d/ui/kit/age12', url: 'scene/title/logo' };
const nativeData = { title: '休闲游戏，轻松愉快，还不快来玩？', desc: '', targetTitle: '安装', adSource: '永兴广告' };

/** Width and height of the marks that stand for grid ads. */
const gridSizes: Record<string, [number, number]> = {
  '': [80, 120],
  single: [80, 120],
  single_pendant: [80, 120],
  list: [80, 240],
  list_roll: [80, 240],
};

/** Answers for ads and payments. A video takes no time here, so only the game's own pauses and daily limits protect its economy. */
export const adAnswers = (sim: Simulation): Answers => {
  const { moduleCheckerManager: checker, statisManager, channelInfo } = sim.sdk;
  const recommended = new Set<string>();

  return {
    [CMD.CMD_OPEN_ADV]: ({ advId, userData = '', tag }) => {
      const echo = { advId, userData };
      if (tag === 'sdkApply') {
        const request = { nationData: { ...nativeData, ...samplePictures } };
        if (String(advId) === '1') checker.showNationInter(request);
        if (String(advId) === '2') checker.showNationEmbedded(request, { x: 0.5, y: 0.5, width: 0.2, height: 0.075 });
        sim.answer(CMD.CMD_OPEN_ADV_RESULT, { ...SUCCESS, ...echo });
        return;
      }
      const native = sim._confirm('模拟广告 确定（原生） 取消（普通）', false);
      const shown = sim._confirm('模拟广告 确定（成功） 取消（失败）');
      const result = shown ? SUCCESS : FAILURE;
      const delay = shown && String(advId) === VIDEO_SLOT ? (platform.bAsks ? VIDEO : NONE) : undefined;
      sim.answer(CMD.CMD_OPEN_ADV_RESULT, { ...result, ...echo }, delay);
      if (native) {
        if (ZVConfig.getNumber('i_sdk_sdkdemo_native_return') === 1)
          sim.answer(CMD.CMD_OPEN_NATIVE_ADV_RESULT, { ...result, ...echo, tag, nativeData }, (delay ?? 0) + SECOND);
      } else if (shown && sim._confirm('是否点击？ 确定（点击） 取消（不点）', false))
        sim.answer(CMD.CMD_CLICK_ADV_RESULT, { ...SUCCESS, ...echo }, (delay ?? 0) + SECOND);
    },
    [CMD.CMD_CLICK_NATIVE_ADV]: ({ advId, userData = '' }) => void sim.ask('模拟原生广告点击', CMD.CMD_CLICK_NATIVE_ADV_RESULT, { advId, userData }),
    [CMD.CMD_CLOSE_ADV]: ({ advId, userData = '' }) => void sim.ask('模拟关闭广告', CMD.CMD_CLOSE_ADV_RESULT, { advId, userData }),
    [CMD.CMD_CLOSE_NATIVE_ADV]: ({ advId, userData = '' }) => void sim.ask('模拟关闭原生广告', CMD.CMD_CLOSE_NATIVE_ADV_RESULT, { advId, userData }),

    [CMD.CMD_OPEN_GRID_AD]: ({ style: { x = 0, y = 0, width = 0, height = 0 } = {}, type = '', userData }) => {
      // Players get a no, because marks on their screen would only be in the way.
      if (!sim.ask('模拟打开格子广告', CMD.CMD_OPEN_GRID_AD_RESULT, { userData, type }, { usual: false })) return;
      if (type === 'table') checker.showReferenceRectFromScale(`G${type}`, x, y, width, height, 0, 1);
      else checker.showReferenceRect(`G${type}`, x, y, ...(gridSizes[type] ?? [0, 0]), 0, 1);
    },
    [CMD.CMD_CLOSE_GRID_AD]: ({ type = '', userData }) => {
      if (sim.ask('模拟打开格子广告', CMD.CMD_CLOSE_GRID_AD_RESULT, { userData, type })) checker.hideReferenceRect(`G${type}`);
    },
    [CMD.CMD_OPEN_RECOMMENDATION]: ({ typeId = 0, style: { left = 0, top = 0 } = {} }) => {
      if (!channelInfo.isSupportRecommendationBtn) {
        sim.answer(CMD.CMD_OPEN_RECOMMENDATION_RESULT, { code: 0, msg: '交叉推荐不支持' });
        return;
      }
      if (!sim.ask('模拟开启交叉推荐', CMD.CMD_OPEN_RECOMMENDATION_RESULT, {})) return;
      recommended.add(`R${typeId}`);
      checker.showReferenceRectFromViewPoint(`R${typeId}`, left + 28, top + 28, 80, 80);
    },
    [CMD.CMD_CLOSE_RECOMMENDATION]: () => {
      if (sim.ask('模拟关闭交叉推荐', CMD.CMD_CLOSE_RECOMMENDATION_RESULT, {})) for (const key of recommended) checker.hideReferenceRect(key);
    },
    [CMD.CMD_JUMP_LEISURE_SUBJECT]: ({ userData }) =>
      void sim.ask(
        '模拟更多精彩打开',
        CMD.CMD_JUMP_LEISURE_SUBJECT_RESULT,
        { userData },
        { usual: false, yes: () => ({ msg: '打开盒子广告成功' }), no: { msg: '打开盒子广告失败' } },
      ),

    [CMD.CMD_OPEN_PAY]: ({ payId, userData = '' }) => {
      const point = Object.hasOwn(channelInfo.payInfo, payId) ? channelInfo.payInfo[payId] : undefined;
      // A refusal has its code as a text, because callers expect it so.
      if (!point) {
        sim.answer(CMD.CMD_PAY_RESULT, { code: '0', msg: '计费点未找到', payId, userData });
        return;
      }
      const price = Number.parseInt(String(point.price), 10);
      statisManager.reportPayRequest();
      if (sim.ask('模拟支付', CMD.CMD_PAY_RESULT, { payId, userData }, { usual: false, no: { code: '0' } }))
        statisManager.reportPaySuccess('模拟', price);
      else statisManager.reportPayFail('模拟', price);
    },
    [CMD.CMD_USE_CDKEY]: () => {
      // Players get a no for every code, because none was given out: a yes would be endless money.
      const yes = sim._confirm('模拟使用cdk 确定（成功） 取消（失败）', false);
      const rewards = { code: 1, data: [{ goodsid: 2, count: 100 }], message: SUCCESS.msg };
      sim.answer(CMD.CMD_USE_CDKEY_RESULT, yes ? rewards : { code: 0, message: platform.bAsks ? FAILURE.msg : '兑换码无效' });
    },
  };
};
