/*
 * Sets up the shared building stage with a page for shops and a page for ornaments, and adds
 * listTip, which the scene fills while a piece is held.
 */
import { list } from '@/kit/list';
import { group } from '@/kit/words';
import { buildStage } from '@/world/building/buildStage';

export default buildStage(
  {
    keeper: { who: 'xiaosheng', says: '站这儿，往下看。往上一拽，就是一间铺！' },
    worth: { icon: 'cityscape', says: '整体繁荣度：衡量收益和解锁地块的标准之一' },
    pages: [
      { says: '建筑', button: 'buttonPageBuild' },
      { says: '装饰', button: 'buttonPageDecorate' },
    ],
  },
  [group('nodeTipRoot', list('listTip', { width: 206, height: 250, cell: [188, 58], gap: 0, padding: 5 }), { x: 396, y: 96, anchor: 'LRT' })],
  [],
);
