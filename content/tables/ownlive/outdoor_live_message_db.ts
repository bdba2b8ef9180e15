/*
 * Numbers the messages from 728017001 and copies each list of answers into a new array.
 */
import { messages } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

export default rows(
  'outdoor_live_message_db',
  'screens',
  messages.map(([content, answers], i) => ({ id: 728_017_001 + i, content, answers: [...answers] })),
);
