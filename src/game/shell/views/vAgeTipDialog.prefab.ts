import { windowDialog } from '@/kit/screens';
import { mainButton, text } from '@/kit/words';

export default windowDialog({ title: '适龄提示', width: 560, closable: false, gap: 18 }, [
  text('labelContent', 'body', {
    width: 500,
    first:
      '本游戏是一款玩法简单的休闲游戏，适用于年满12周岁及以上的用户。 游戏内无社交系统，并且，游戏的盈利模式为广告，无付费内容。 游戏内有实名认证系统，认证为未成年人的用户将接受以下管理：认证为未成年人的用户，仅可在每周五、周六、周日和法定节假日的20时至21时进入游戏。',
  }),
  mainButton('button2', '确定', { width: 180 }),
]);
