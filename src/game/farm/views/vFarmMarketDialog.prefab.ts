import { sellGrid } from '@/kit/sellGrid';
import { AGRONOMIST } from './agronomist';

export default sellGrid(
  '托人卖菜',
  { who: AGRONOMIST, says: '放筐里吧。路上我跟它们说说话。', face: 'smile' },
  { says: '一根葱也没有。地里说不定熟了。', missing: 'carrot', at: 'fields', leads: '去地里看看', to: 'farmField' },
);
