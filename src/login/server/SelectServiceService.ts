import { MsgCMDCore } from '../../core/events.ts';
import { Http, type HttpError } from '../../core/Http.ts';
import { Message } from '../../core/Message.ts';
import { register } from '../../core/registry.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { TxtLogin } from '../texts.ts';
import { SelectServiceInfo, type ServerRecord } from './SelectServiceInfo.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    /** Why the login service refuses the list of servers, in words; undefined if it doesn't. */
    GET_LIST: string | undefined;
  }
}

export interface ServerGroup {
  name: string;
  servers: readonly SelectServiceInfo[];
}
/** The player's role on a server. */
export interface ServerRole {
  /** The server's `id`. */
  id: number;
  petName: string;
  level: number;
}
interface ListReply {
  groups?: readonly { name: string; servers: readonly ServerRecord[] }[];
  roles?: readonly ServerRole[];
}

/** The game servers, and which of them the player has chosen. */
export class SelectServiceService {
  nowService: SelectServiceInfo | undefined;
  serviceData: readonly ServerGroup[] = [];
  /** The group that the player looks at. */
  nowMainService: ServerGroup | undefined;
  /** The login service proposed the test server. */
  is9998 = false;
  #roles: readonly ServerRole[] = [];

  /** Fetches the servers. If that fails, `GET_LIST` brings the refusal, or nothing if `Http` has told the player. */
  getList(): void {
    Http.initPath();
    Http.send('server/list', null, this.#listCall, this, this.#noList);
  }
  #listCall({ groups = [], roles = [] }: ListReply): void {
    this.serviceData = groups.map(({ name, servers }) => ({
      name,
      servers: servers.map((it) => new SelectServiceInfo(it)),
    }));
    this.#roles = roles;
    if (!this.serviceData.length) TipsControl.show(TxtLogin.NO_SERVERS, true);
    Message.send(MsgCMDCore.GET_LIST);
  }
  #noList(error: HttpError): void {
    Message.send(MsgCMDCore.GET_LIST, typeof error === 'object' ? (error.msg ?? TxtLogin.NO_SERVERS) : undefined);
  }

  getUserByServiceId(id: number): ServerRole | undefined {
    return this.#roles.find((it) => it.id === id);
  }
}
register('SelectServiceService', SelectServiceService);
