/*
 * Feeds a push to PropsConfig and empties it at login.
 */
import { getInstance } from '../../core/registry.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';

takePush(1000203, 'PropsConfig');
takeLogin(() => getInstance('PropsConfig').clear());
