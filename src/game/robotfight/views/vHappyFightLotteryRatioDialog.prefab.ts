/*
 * Lays out three columns of capsules side by side: the present pool and the two that follow it.
 * The waiting times given here are first texts, which the dialog replaces.
 */
import { windowDialog } from '@/kit/screens';
import { column, group, inset, mainButton, row, say, text } from '@/kit/words';
import { capsuleCard } from './capsuleCard';

/**
 * A function, so that each column gets three card nodes of its own instead of sharing them.
 */
const cards = () => row([capsuleCard(88), capsuleCard(88), capsuleCard(88)], { gap: 8 });

export default windowDialog({ title: '换货时间', width: 950, closable: false, gap: 18 }, [
  row(
    [
      inset([say('当前扭蛋池', 'title'), text('labelCur', 'note'), group('nodeListCur', cards())], { width: 292, gap: 8 }),
      inset([text('labelNext', 'title', { first: '预计12小时后' }), text('labelNextTitle', 'note'), group('nodeListNext', cards())], {
        width: 292,
        gap: 8,
      }),
      inset([text('labelFinal', 'title', { first: '预计24小时后' }), text('labelFinalTitle', 'note'), group('nodeListFinal', cards())], {
        width: 292,
        gap: 8,
      }),
    ],
    { gap: 10 },
  ),
  column([mainButton('buttonClose', '确 定', { width: 190, height: 58 })]),
]);
