import { group, row } from '@/kit/words';
import { planWindow } from '../planWindow';
import { DEV, ProducerChangeDev, stepper } from '../steppers';

export default planWindow({ title: '研发准备', says: '要快，要好，要便宜！', width: 640, height: 372 }, [
  row(
    [
      group(
        'nodeInput',
        stepper('devInput', ProducerChangeDev, DEV.input, { icon: 'desktop-computer', says: '投入成本', width: 286, helps: '越多越好看，也越流畅' }),
      ),
      group(
        'nodeTime',
        stepper('devTime', ProducerChangeDev, DEV.time, { icon: 'calendar', says: '预估周期', width: 286, helps: '越长越有点子，也越拖' }),
      ),
    ],
    { gap: 16 },
  ),
]);
