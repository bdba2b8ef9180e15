/*
 * Lays out a bell, an invitation and the follow button, whose caption is also reachable as
 * `labelFollow`.
 */
import { windowDialog } from '@/kit/screens';
import { icon, mainButton, say } from '@/kit/words';

export default windowDialog({ title: '关注我们', keeper: { who: 'NPCxiaoye', says: '有事我第一个喊你。' }, width: 440, gap: 16 }, [
  icon('bell', 72),
  say('镇上有新鲜事，第一个告诉你。', 'body'),
  mainButton('buttonFollow', '关注领取', { width: 210, label: 'labelFollow' }),
]);
