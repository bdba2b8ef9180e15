import { group, row } from '@/kit/words';
import { planWindow } from '../planWindow';
import { ONLINE, ProducerChangeOnline, stepper } from '../steppers';

const card = { width: 226 } as const;

export default planWindow({ title: '上线准备', says: '让全永兴都知道！', height: 372 }, [
  group(
    'nodeItems',
    row(
      [
        stepper('marketActivity', ProducerChangeOnline, ONLINE.activity, { icon: 'party-popper', says: '做活动', helps: '多半是点子', ...card }),
        stepper('marketAd', ProducerChangeOnline, ONLINE.ad, { icon: 'megaphone', says: '打广告', helps: '多半是画面', ...card }),
        stepper('marketRun', ProducerChangeOnline, ONLINE.run, { icon: 'headphone', says: '运营公司', helps: '多半是流畅', ...card }),
      ],
      { gap: 14 },
    ),
  ),
]);
