/** One server, as the login service describes it. */
export interface ServerRecord {
  /** The number by which login service and game server know it. */
  id: number;
  /** The number that players see. */
  server_id: number;
  server_name: string;
  /** When the server opened, in ms. */
  open_time: number;
  /** The index in `states` below. */
  state?: number;
}

const states = [
  { text: '流畅', color: '#16702d' },
  { text: '爆满', color: '#ff0800' },
  { text: '维护', color: '#6a6a6a' },
] as const;

export class SelectServiceInfo implements ServerRecord {
  readonly id: number;
  readonly server_id: number;
  readonly server_name: string;
  readonly open_time: number;
  readonly state: number;

  constructor({ id, server_id, server_name, open_time, state = 0 }: ServerRecord) {
    this.id = id;
    this.server_id = server_id;
    this.server_name = server_name;
    this.open_time = open_time;
    this.state = state in states ? state : 0;
  }

  getStageImg(): string {
    return `SelectService/SelectServer${this.state}.png`;
  }
  getTypeTxt(): string {
    return states[this.state]!.text;
  }
  getTypeColoer(): string {
    return states[this.state]!.color;
  }
}
