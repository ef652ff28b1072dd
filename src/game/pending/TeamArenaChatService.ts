import { register } from '../../core/registry.ts';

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
