/*
 * Registers two callbacks that look up the assistant's service only when they run.
 */
import { getInstance2 } from '../../core/registry.ts';
import { leadTo } from '../../game/city/places.ts';
import { takeLogin } from '../../login/loginPushes.ts';

takeLogin(() => getInstance2('LittleMaidService'));
leadTo('assistant', () => getInstance2('LittleMaidService').getTransMsg());
