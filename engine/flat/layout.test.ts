/*
 * Builds small layouts from plain data and checks what comes of them: scripts that are given their
 * values at once but wake on the stage, and package components that stand inside one another by
 * name. The layout names its script only by the string `test/Mark`, under which the class is
 * registered first. The stage is emptied after each test, but packages and their pictures stay in
 * maps of their modules, so those names outlive the test.
 */
import { Texture } from 'pixi.js';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { registerScript } from '../script/registry.ts';
import { Script } from '../script/Script.ts';
import { stage } from '../stage/stage.ts';
import { Label } from './Label.ts';
import { buildLayout, type Layout } from './layout.ts';
import type { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';
import { Picture } from './Picture.ts';
import { createPanel, usePackage } from './package.ts';

afterEach(() => {
  // Destroying a child takes it out of `stage.children`, so the loop runs over a copy.
  for (const child of [...stage.children]) child.destroy();
});

describe('a layout', () => {
  class Mark extends Script<Node2D> {
    declare tick: Node2D;
    declare boxes: Node2D[];
    times = 0;
  }
  registerScript('test/Mark', Mark);

  it('attaches scripts with values and with nodes of the same file', () => {
    const layout: Layout = {
      is: 'node',
      children: [
        {
          is: 'node',
          name: 'box',
          scripts: [
            { is: 'test/Mark', with: { tick: { node: 'box/tick' }, boxes: [{ node: 'box' }], times: 3 } },
          ],
          children: [{ is: 'picture', name: 'tick' }],
        },
      ],
    };
    const awake = vi.spyOn(Mark.prototype, 'onAwake').mockImplementation(function (this: Mark) {
      expect([this.tick.name, this.boxes[0]!.name, this.times]).toEqual(['tick', 'box', 3]);
    });
    // The round trip through JSON proves that a layout can come from a file. Paths such as
    // `box/tick` are looked up from the top node once the whole tree stands.
    const node = buildLayout(JSON.parse(JSON.stringify(layout)));
    expect(awake).not.toHaveBeenCalled();
    stage.addChild(node);
    expect(awake).toHaveBeenCalledTimes(1);
  });

  it('of a package uses other components, and names what is missing', () => {
    usePackage(
      {
        name: 'Test',
        density: 2,
        items: { coin: { at: [0, 0, 120, 100], slice: [1, 2, 3, 4] } },
        components: {
          box: { is: 'panel', width: 400, children: [{ is: 'label', name: 'note', text: 'rest' }] },
          screen: {
            is: 'panel',
            children: [{ is: 'use', component: 'box', name: 'mine', x: 7, set: { note: { text: 'other' } } }],
          },
        },
      },
      new Texture({ source: Texture.WHITE.source }).source,
    );
    const screen = createPanel('Test', 'screen');
    const mine = screen.part('mine', Panel);
    expect([mine.x, mine.width, mine.part('note', Label).text]).toEqual([7, 400, 'other']);
    // 120 pixels at density 2 make 60 units, while the slice is passed on undivided.
    expect([new Picture('coin').width, new Picture('coin').slice]).toEqual([60, [1, 2, 3, 4]]);
    expect(() => createPanel('Test', 'none')).toThrow('"none"');
  });
});
