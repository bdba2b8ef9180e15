/*
 * Lists the apps on the phone, each with the name shown to the player, the name of its view and
 * three icons.
 */
import { rows } from '@/cfg';

/**
 * Derives the three icon paths from one stem: 'fund' becomes game/phone/fund1, game/phone/fund2
 * and game/phone/fund3. A new app therefore needs three pictures, numbered 1 to 3 and spelled like
 * the stem, capitals included.
 */
const app = (id: number, appName: string, appViewName: string, icon: string) => ({
  id,
  appName,
  appViewName,
  appBtnIcon1: `game/phone/${icon}1`,
  appBtnIcon2: `game/phone/${icon}2`,
  appBtnIcon3: `game/phone/${icon}3`,
});

export default rows('phone_app_db', 'common', [
  app(1, '问问小铃', 'vPhoneGPT', 'GPT'),
  app(2, '街坊聊', 'vPhoneWeChat', 'wechat'),
  app(3, '择恋', 'vZeLianDialog', 'zeLian'),
  app(4, '设置', 'vPhoneSetting', 'setting'),
  app(5, '早知道', 'vPhoneNews', 'news'),
  app(6, '饭点到', 'vPhoneMeituan', 'meituan'),
  app(7, '骑手台', 'vPhoneDelivery', 'delivery'),
  app(8, '爱淘', 'vTaobaoDialog', 'taobao'),
  app(9, '工友圈', 'vPhoneWorker', 'worker'),
  app(10, '小滴出行', 'vPhoneDiDi', 'DiDi'),
  app(11, '攒攒', 'vPhoneFund', 'fund'),
  app(12, '搬得动', 'vPhoneHouseMoveing', 'houseMoving'),
  app(13, '好安心', 'vPhoneSecurityGuard', 'security'),
  app(14, '合伙人', 'vPhoneInvest', 'invest'),
  app(15, '万事通', 'vPhoneQianDu', 'qiandu'),
  app(16, '新区助手', 'vPhoneMapEvent', 'mapEvent'),
  app(17, '亮相', 'vPhoneLiveStreaming', 'tiaole'),
]);
