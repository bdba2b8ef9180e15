import { phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { column, group, row, say } from '@/kit/words';

export default phonePage({ title: '设置', tint: color.edge, gap: 8 }, [
  say('主题', 'title', { width: 280 }),
  group('nodeThemes', row([], { gap: 10 })),
  say('音乐', 'title', { width: 280 }),
  group('nodeMusics', column([], { gap: 8 })),
]);
