/*
 * Registers the envelope story from goods/series: its trigger, steps and talks.
 */
import { envelope, envelopeBegins, envelopeMeetings } from '#content/goods/series/envelope';
import { wayIn } from '#content/wayIn';

export default wayIn({ asksHer: [envelopeBegins], series: [envelope], stories: envelopeMeetings });
