import { morningTalks } from '#content/goods/morning';
import { debtTalks } from '#content/goods/series/debts';
import { theKey } from '#content/goods/series/home';
import { sonLaterDebts } from '#content/goods/series/sonLater';
import { supperQuestions } from '#content/goods/suppers';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...theKey, ...supperQuestions, ...morningTalks, ...debtTalks(sonLaterDebts)]);
