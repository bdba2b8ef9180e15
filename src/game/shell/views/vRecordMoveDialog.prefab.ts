import { windowDialog } from '@/kit/screens';
import { blueButton, bubble, group, icon, mainButton, okButton, plainButton, row, say, text } from '@/kit/words';

const mark = <const N extends string>(name: N, says: string) =>
  group(name, row([icon('check-mark-button', 24), say(says, 'note')]), { hidden: true });

export default windowDialog({ title: '存档迁移', keeper: { who: 'NPCHotel', says: '搬家？日子别落下。' }, width: 600, gap: 14 }, [
  say('把整份存档从一个账号带到另一个账号：先用兑换码换一张迁移凭证，再向原账号发送请求。', 'note', { width: 520, textAlign: 'center' }),
  group(
    'nodeUuid',
    bubble('inset', [text('labelUuid', 'label', { width: 380, overflow: 'shrink' }), plainButton('buttonCopy', '复制')], { row: true, padding: 12 }),
    { hidden: true },
  ),
  row([
    mainButton('buttonCdk', '兑换凭证', { width: 140, hidden: true }),
    mainButton('buttonRequest', '发送请求', { width: 140, hidden: true }),
    okButton('buttonTake', '领取存档', { width: 140, hidden: true }),
    blueButton('buttonVerify', '验证请求', { width: 140, hidden: true }),
  ]),
  row([mark('nodeRequested', '已发送请求'), mark('nodeVerifyPass', '验证通过'), mark('nodeTaked', '已领取')], { gap: 20 }),
  plainButton('buttonOk', '返回', { width: 140 }),
]);
