import { register } from '../../core/registry.ts';
import type { HeroInfo } from './HeroService.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ChatService: ChatService;
  }
}

/** What players say and show to each other. */
export class ChatService {
  /** The hero of another player that is being looked at. */
  chatHeroInfo: HeroInfo | undefined;
  /** His attributes, as the other player's client has told them. */
  showShuxing: [hp: number, atk: number, def: number, sp: number] = [0, 0, 0, 0];
}
register('ChatService', ChatService);
