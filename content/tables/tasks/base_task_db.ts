import { achievementBases } from '#content/goods/achievements';
import { inviteBases } from '#content/goods/invites';
import { everybodys, hers, his } from '#content/goods/pages/all';
import { threeYuan } from '#content/goods/reminders';
import { debtBases } from '#content/goods/series/debts';
import { byTheWay, neighbours } from '#content/goods/series/neighbours';
import { sister, sisterDebts } from '#content/goods/series/sister';
import { hatLater } from '#content/goods/series/sisterHat';
import { smallWishes } from '#content/goods/series/smallWishes';
import { son, sonDebts } from '#content/goods/series/son';
import { henLater } from '#content/goods/series/sonHen';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [
  ...son.base,
  ...sister.base,
  ...henLater.base,
  ...hatLater.base,
  ...neighbours.base,
  ...byTheWay.base,
  ...threeYuan.base,
  ...smallWishes.base,
  ...his.told.base,
  ...hers.told.base,
  ...everybodys.told.base,
  ...debtBases([...sonDebts, ...sisterDebts]),
  ...achievementBases,
  ...inviteBases,
]);
