import { takePush } from '../../login/loginPushes.ts';

takePush(1000203, 'PropsConfig');
