/*
 * Publishes the wrong cards, each tied to a person at the gate.
 */
import { wrongCards } from '#content/goods/gateCards';
import { rows } from '@/cfg';

export default rows('security_post_wrong_certificate_db', 'screens', wrongCards);
