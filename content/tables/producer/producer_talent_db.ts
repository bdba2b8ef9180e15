/*
 * Names and describes the talents a producer can have.
 */
import { TALENT } from '#content/goods/producer';
import { rows } from '@/cfg';

/**
 * The rows carry text only. Events name a talent through the same TALENT constants, so an id
 * changed there stays in step here, while a talent's part in an event is written with that event.
 */
export default rows('producer_talent_db', 'common', [
  { id: TALENT.coffee, name: '闻着咖啡就醒', desc: '别人喝三杯，你路过就够。' },
  { id: TALENT.haggle, name: '会砍价', desc: '从菜场练到服务器。' },
  { id: TALENT.draws, name: '能画两笔', desc: '画什么像什么，除了人。' },
  { id: TALENT.ears, name: '听得出走音', desc: '连冰箱的嗡嗡声也要调。' },
  { id: TALENT.lucky, name: '手气好', desc: '抽签总是第二短。' },
  { id: TALENT.early, name: '起得早', desc: '办公室的灯认得你。' },
  { id: TALENT.cooks, name: '会煮面', desc: '一锅面，八个人，没人走。' },
  { id: TALENT.memory, name: '记性好', desc: '谁说过“明天给”，你都记得。' },
  { id: TALENT.jokes, name: '会讲冷笑话', desc: '夏天省空调。' },
  { id: TALENT.repair, name: '会修东西', desc: '先拍一下，再拔了重插。' },
]);
