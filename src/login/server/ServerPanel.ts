import type { Scenes } from '../../../generated/scenes/fields.ts';
import { MsgCMDCore } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import type { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { popUp } from '../popUp.ts';
import { SelectMainItem } from './SelectMainItem.ts';
import type { SelectServiceInfo } from './SelectServiceInfo.ts';
import { SelectSmallItem } from './SelectSmallItem.ts';

type Fields = Pick<
  Scenes['SelectService/SelectService'],
  'selectNode' | 'mainList' | 'list' | 'nowServiceImg' | 'nowUserLabel'
>;

const CELL = 56;
/** The line with the player's role below the chosen server. */
const ROLE = { below: 54, height: 82 } as const;

/** All servers, group by group, with the player's roles. */
export class ServerPanel {
  readonly #view: Node & Fields;
  #items: SelectSmallItem[] = [];

  constructor(view: Node & Fields) {
    this.#view = view;
  }

  /** Opens the panel. If the list of servers has to be fetched first, this is called again when it has come. */
  openSelectPanel(): void {
    const servers = getInstance('SelectServiceService');
    const [first] = servers.serviceData;
    if (!first) {
      servers.getList();
      return;
    }
    popUp(this.#view.selectNode);
    servers.nowMainService = first;
    EuiUtil.setListData(this.#view.mainList, SelectMainItem, servers.serviceData);
    timer.onceAfterFrames(2, this, () => Message.send(MsgCMDCore.SELECT_MAIN_SERVICE));
  }

  setList(records: readonly SelectServiceInfo[], chosen: SelectServiceInfo | undefined, toTop = true): void {
    const { list, nowServiceImg } = this.#view;
    nowServiceImg.visible = false;
    let y = 0;
    for (let i = 0; i < Math.max(records.length, this.#items.length); i++) {
      const record = records[i];
      this.#items[i] ??= list.content.addChild(new SelectSmallItem());
      const item = this.#items[i]!;
      item.visible = record !== undefined;
      item.y = record ? y : 0;
      if (!record) continue;
      item.dataChange(record);
      if (record.id === chosen?.id && this.setNowServiceInfo(record, y + ROLE.below)) y += ROLE.height;
      y += CELL;
    }
    if (toTop) list.vScrollBar.value = 0;
    timer.callLater(list, list.refresh);
  }

  /** Shows the player's role on a server. Returns false if he has none there. */
  setNowServiceInfo({ id }: SelectServiceInfo, y: number): boolean {
    const { nowServiceImg, nowUserLabel } = this.#view;
    const role = getInstance('SelectServiceService').getUserByServiceId(id);
    nowServiceImg.visible = role !== undefined;
    if (!role) return false;
    nowServiceImg.y = y;
    nowUserLabel.text = `${role.petName}   Lv.${role.level}`;
    return true;
  }
}
