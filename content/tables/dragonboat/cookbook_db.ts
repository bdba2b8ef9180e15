import { zongzi } from '#content/goods/dragonboat/zongzi';
import { rows } from '@/cfg';

const GREEN = '#2f7d28';

export default rows(
  'cookbook_db',
  'common',
  zongzi.map(({ id, name, icon, materials, full, does }) => ({
    id,
    name,
    icon: `icon/${icon}`,
    materials,
    effctDesc: `饱腹<color=${GREEN}>+${full}</color>，${does}`,
  })),
);
