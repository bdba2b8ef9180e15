/*
 * Fills chat_db with the family's morning chats, passed on unchanged.
 */
import { morningChats } from '#content/goods/morning';
import { rows } from '@/cfg';

export default rows('chat_db', 'common', morningChats);
