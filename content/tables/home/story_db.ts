/*
 * Joins suppers, mornings, homecomings and debt talks into one story table, in that order; the
 * debt talks are made from later debts followed by bills.
 */
import { sonBills } from '#content/goods/bills';
import { homeComings } from '#content/goods/comesHome';
import { morningTalks } from '#content/goods/morning';
import { debtTalks } from '#content/goods/series/debts';
import { supperQuestions } from '#content/goods/suppers';
import { sonLaterDebts } from '#content/tables/story/sonLater.story';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...supperQuestions, ...morningTalks, ...homeComings, ...debtTalks([...sonLaterDebts, ...sonBills])]);
