/*
 * Turns the kitchens into shops of type 0 and adds two of type 1, which name a video and need no
 * menu.
 */
import { kitchens } from '#content/goods/takeaway';
import { rows } from '@/cfg';

export default rows('meituan_shop_db', 'common', [
  ...kitchens.map(([id, name, icon, desc]) => ({ id, type: 0 as const, name, icon: `icon/${icon}`, desc })),
  { id: 707006091, type: 1, name: '街坊诊所', icon: 'icon/stethoscope', desc: '小佟跑着来，喘着治', adEventId: 'video_first_aid' },
  { id: 707006092, type: 1, name: '药铺', icon: 'icon/pill', desc: '咳嗽糖和膏药各一份', adEventId: 'video_medicine' },
]);
