/** Mistakes that would go unnoticed at run time. The compiler checks them here; no class is ever constructed. */
import { expectTypeOf, test } from 'vitest';
import { MsgCMDCore } from '../../core/events.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { BaseControl } from '../BaseControl.ts';
import { FlatCell } from '../list/FlatCell.ts';
import { sceneItem, sceneView, smallPanel } from './scenes.ts';

test('a hook of another kind of view does not compile', () => {
  expectTypeOf([
    class extends smallPanel('Pack/PackSource') {
      // @ts-expect-error: a pop-up has initData
      override init(): void {}
    },
    class extends sceneView('Pack/Pack') {
      // @ts-expect-error: a full view has init
      override initData(): void {}
    },
    class extends sceneItem('Pack/PackSouceList') {
      // @ts-expect-error: a scene cell has touchTapHandler
      override touchHandler(): void {}
    },
    class extends FlatCell {
      // @ts-expect-error: a flat cell has touchHandler
      override touchTapHandler(): void {}
    },
  ]);
});

test('nor does an event that nobody takes, or data that nobody gives', () => {
  expectTypeOf(
    class extends sceneView('Pack/Pack') {
      // @ts-expect-error: the view's base names no data
      override init(_tab: number): void {
        // @ts-expect-error: there is no recvMsg
        this.addMessage(MsgCMDCore.COST_PANEL);
      }
    },
  );
});

test('nor do wrong data, an unknown view or an unknown command', () => {
  expectTypeOf(() => {
    // @ts-expect-error: it takes a text
    makeView('PublicExplainPanel', 7);
    // @ts-expect-error: it takes a text
    makeView('PublicExplainPanel');
    // @ts-expect-error: it takes the number of a tab
    getInstance('ViewControl').addPanel('PackControl', 'props');
    // @ts-expect-error: no view has this name
    new BaseControl('PakcUi');
    // @ts-expect-error: the schema has no such request
    SocketControl.send(7);
    // @ts-expect-error: nor such a push
    SocketControl.addListener(7, () => {}, {});
  });
});
