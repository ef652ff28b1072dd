/*
 * Gets the comment service at login, so that its PublicGame2Fun entries are set.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { takeLogin } from '../../../login/loginPushes.ts';

takeLogin(() => getInstance2('ReviewHeroService'));
