import { achievementBases } from '#content/goods/achievements';
import { inviteBases } from '#content/goods/invites';
import { debtBases } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...debtBases([...sonDebts, ...sisterDebts]), ...achievementBases, ...inviteBases]);
