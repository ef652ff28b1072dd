/*
 * Registers a service and calls its `init` from a login callback, which uses nothing of the login
 * answer.
 */
import { getInstance, register } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TeamArenaChatService: TeamArenaChatService;
  }
}

/** The chat of the team arena. */
export class TeamArenaChatService {
  init(): void {}
}
register('TeamArenaChatService', TeamArenaChatService);
takeLogin(() => getInstance('TeamArenaChatService').init());
