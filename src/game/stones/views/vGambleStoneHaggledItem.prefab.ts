import { area, row, text } from '@/kit/words';

export default area({ width: 250, height: 30 }, [
  row([text('labelName', 'note'), text('labelChange', 'number')], { width: 226, spread: true, x: 0, y: 0 }),
]);
