import { windowDialog } from '@/kit/screens';
import { say } from '@/kit/words';

const line = { width: 440 } as const;

export default windowDialog({ title: '怎么投', width: 520, gap: 10 }, [
  say('一季一回，十张海报，全城一起选。', 'body', line),
  say('每天做点小事就有票。没票了，看段影片也能投一下。', 'body', line),
  say('票投出去收不回来，跟话一样。', 'body', line),
]);
