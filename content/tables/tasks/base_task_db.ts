import { achievementBases } from '#content/goods/achievements';
import { inviteBases } from '#content/goods/invites';
import { everybodys, hers, his } from '#content/goods/pages/all';
import { threeYuan } from '#content/goods/reminders';
import { debtBases } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [
  ...threeYuan.base,
  ...his.told.base,
  ...hers.told.base,
  ...everybodys.told.base,
  ...debtBases([...sonDebts, ...sisterDebts]),
  ...achievementBases,
  ...inviteBases,
]);
