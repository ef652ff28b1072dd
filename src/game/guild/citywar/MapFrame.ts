import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import type { ScrollPanel } from '../../../engine/ScrollPanel.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { DESIGN } from '../../../ui/views/BaseView.ts';
import { openFromHub } from '../../arena/hub/contests.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { showRules } from '../../lead/showLead.ts';
import { shopGroup } from '../../shop/hub/shops.ts';
import { MERIT_SHOP } from './MeritShopService.ts';

/** A view whose scene has a `warMap` and the `warFrame`. */
interface MapView extends Node {
  x_panel: ScrollPanel;
  x_mapImg: Image;
  x_rankBox: Node;
  x_lab1: Label;
  x_cLab1: Label;
  x_cLab2: Label;
  x_cLab3: Label;
  x_playName1: Label;
  x_playName2: Label;
  x_playName3: Label;
  x_cityNum: Label;
  x_lingNum: Label;
  x_addBtn: Node;
  x_shopBtn: Node;
  x_awardBtn: Node;
  x_red1: Node;
  x_feats: Node;
  x_report: Node;
  x_fight: Node;
  x_help: Node;
}

/** The events that both maps hear. At all but the first two, only the frame redraws. */
export const mapEvents = [
  MsgCMD.KICK_SHOW_LIST,
  MsgCMD.DEFENSE_UPDATA,
  MsgCMD.DEFENSE_BUY_LING_SUC,
  MsgCMD.GOOD_NUM_REFRESH,
  MsgCMD.DEFENSE_AWARD,
  MsgCMD.DEFENSE_RANK,
  MsgCMD.OFFICEPOST_GETMSG,
];

const war = () => getInstance('DefenseService');
const views = () => getInstance('ViewControl');

const rules = (): string =>
  [
    T.DEFENSELAB22,
    T.DEFENSELAB23,
    T.DEFENSELAB24,
    T.DEFENSELAB25,
    T.DEFENSELAB26,
    T.DEFENSELAB27,
    T.DEFENSELAB28,
    T.DEFENSELAB29,
    T.DEFENSELAB30,
  ].join('');
export const showWarRules = (): void => showRules(rules());

/** What the map of all states and that of one have in common: they scroll, and the same board and bar lie over them. */
export class MapFrame {
  readonly #view: MapView;

  constructor(view: MapView) {
    this.#view = view;
    const { x_panel: panel } = view;
    panel.hScrollBar.elasticEnabled = false;
    panel.vScrollBar.touchScrollEnabled = false;
    panel.vScrollBar.mouseWheelEnabled = false;
    view.x_lab1.text = T.DEFENSELAB50;
    view.x_cLab1.text = T.DEFENSELAB51;
    view.x_cLab2.text = T.DEFENSELAB53;
    view.x_cLab3.text = T.DEFENSELAB52;
    onTap(view.x_addBtn, () => war().orders.addBuyLingPanel());
    onTap(view.x_shopBtn, () =>
      views().addPanel('ArenaShopControl', { type: shopGroup.contests, selectId: MERIT_SHOP }),
    );
    onTap(view.x_awardBtn, () => views().addSmallPanel(makeView('DefenseAwardPanel')));
    onTap(view.x_feats, () => views().addSmallPanel(makeView('DefenseRankPanel')));
    onTap(view.x_report, () => views().addSmallPanel(makeView('DefenseReportPanel')));
    onTap(view.x_fight, () => views().addSmallPanel(makeView('DefenseFightPanel')));
    onTap(view.x_help, showWarRules);
    onTap(view.x_rankBox, () =>
      views().addSmallPanel(
        makeView('ArenaTipPanel', {
          title: T.TISHI,
          content: T.DEFENSE_TXT,
          yes: () => openFromHub('OfficePostControl'),
        }),
      ),
    );
  }

  /** Makes the map, which is drawn for a height of 1280, as high as the screen, and the part in sight as wide. */
  fit(): void {
    const { x_panel: panel, stage, scaleX, height } = this.#view;
    if (!stage) return;
    const width = stage.width / scaleX;
    panel.scale = height / DESIGN.height;
    panel.x = (DESIGN.width - width) / 2;
    panel.size(width / panel.scaleX, DESIGN.height);
    panel.refresh();
  }
  get panelWidth(): number {
    return this.#view.x_panel.width;
  }

  refresh(): void {
    this.#view.x_red1.visible = war().awards.awardRed() || war().awards.cityAwardRed();
    this.#view.x_cityNum.text = `${T.DEFENSELAB31}:${war().cityMap.length}`;
    this.#view.x_lingNum.text = `${T.JUNLING}:${war().orders.getLing()}`;
    const posts = getInstance('OfficePostService');
    for (const post of [1, 2, 3] as const) {
      const holder = posts.getPlayerByGz(post);
      this.#view[`x_playName${post}`].text = holder ? nameWithServer(holder) : T.ARENA_LAB3;
    }
  }
}

/** Leads a player who is no longer in a guild back to the city. */
export function leaveMaps(): void {
  views().removeSmallPanel();
  views().setMainView(CITY);
}
