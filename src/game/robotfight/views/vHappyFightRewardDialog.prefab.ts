import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, row, say } from '@/kit/words';

const side = <const N extends string>(title: string, field: N) =>
  column([say(title, 'title'), list(field, { width: 306, height: 348, cell: [298, 64], gap: 5, padding: 3 })], { gap: 8 });

export default windowDialog({ title: '走廊告示', width: 690, row: true }, [
  row([side('今天', 'nodeListDaily'), side('一直', 'nodeListAdd')], { gap: 18, items: 'start' }),
]);
