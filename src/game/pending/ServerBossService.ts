/*
 * Registers a service whose red-dot check is a constant false, whoever asks and whenever.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ServerBossService: ServerBossService;
  }
}

/** The boss that all servers hunt. */
export class ServerBossService {
  getRed(): boolean {
    return false;
  }
}
register('ServerBossService', ServerBossService);
