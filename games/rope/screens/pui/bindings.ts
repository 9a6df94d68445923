import type { Controller } from '../../../../engine/flat/Controller.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { createPanel } from '../../../../engine/flat/package.ts';
import type { Transition } from '../../../../engine/flat/Transition.ts';
import { GAME_MAIN, type Promised } from './components.ts';

// Components with their parts as fields: `PUI_Main.createInstance().m_Txt_level`. The game's own screens look for
// their parts by name; this serves layouts whose names differ, and code that goes by numbers.

type Names<List> = List extends readonly string[] ? Exclude<List[number], ''> : never;

/** A component whose parts, controllers and transitions are fields named after them. */
type Bound<All, Own> = Panel &
  (Own extends { parts: infer Parts }
    ? { readonly [Name in Names<Parts> as `m_${Name}`]: BoundPart<All, Own, Name> }
    : unknown) &
  (Own extends { controllers: infer List }
    ? { readonly [Name in Names<List> as `m_${Name}`]: Controller }
    : unknown) &
  (Own extends { transitions: infer List }
    ? { readonly [Name in Names<List> as `m_${Name}`]: Transition }
    : unknown);

type BoundPart<All, Own, Name> = Own extends { kinds: infer Kinds }
  ? Name extends keyof Kinds
    ? Kinds[Name] extends keyof All
      ? Bound<All, All[Kinds[Name]]>
      : Node2D
    : Node2D
  : Node2D;

interface ComponentClass<Instance = Panel> {
  readonly URL: string;
  createInstance(): Instance;
}

type Classes<All> = {
  readonly [Name in keyof All & string as `PUI_${Name}`]: ComponentClass<Bound<All, All[Name]>>;
};

/** Components whose classes are known, by their addresses. Parts of other components are bound by them, too. */
const registered = new Map<string, Promised>();

/** The components of one package. `id` is that of the package in addresses. */
function packageOf<All extends Record<string, Promised>>(name: string, id: string, components: All) {
  const urlOf = (component: string) => `ui://${id}${component}`;
  const bind = (panel: Panel, component: string): Panel => {
    const {
      parts = [],
      controllers = [],
      transitions = [],
      kinds = {},
    } = registered.get(urlOf(component)) ?? {};
    const fields: Record<string, unknown> = {};
    for (const [at, part] of parts.entries()) {
      const child = panel.childAt(at);
      if (part) fields[`m_${part}`] = kinds[part] ? bind(child as Panel, kinds[part]) : child;
    }
    for (const [at, controller] of controllers.entries())
      if (controller) fields[`m_${controller}`] = panel.controller(at);
    for (const [at, transition] of transitions.entries()) fields[`m_${transition}`] = panel.transition(at);
    return Object.assign(panel, fields);
  };
  const classes = Object.keys(components).map((component): [string, ComponentClass] => [
    `PUI_${component}`,
    { URL: urlOf(component), createInstance: () => bind(createPanel(name, component), component) },
  ]);
  return {
    classes: Object.fromEntries(classes) as unknown as Classes<All>,
    /** Makes the classes known. Call it before the first component is made. */
    bindAll(): void {
      for (const [component, promised] of Object.entries(components))
        registered.set(urlOf(component), promised);
    },
  };
}

const emptyScreen = { EmptyScreenUI: { parts: ['bg'] } } as const;
const initLoad = {
  initLoadUI: {
    parts: [
      ...(['bg', 'progress', 'loading_progress', 'text_logo', 'text_explain', 'text_v'] as const),
      ...(['', 'text_game_explain'] as const),
    ],
  },
} as const;

export const InitEmptyScreenBinder = packageOf('InitEmptyScreen', '7ktzib8o', emptyScreen);
export const InitLoadBinder = packageOf('InitLoad', 'n3oedpp6', initLoad);
/** Pledged. */
export const GameCommonBinder = packageOf('GameCommon', 'GameCommon', {});
/** Pledged. */
export const _TestBinder = packageOf('_Test', '_Test', {});
export const GameMainBinder = packageOf('GameMain', 'kk7g5mmm', GAME_MAIN);

/** Makes all of them known, once for a visit. */
export function bindComponents(): void {
  for (const binder of [InitEmptyScreenBinder, InitLoadBinder, GameCommonBinder, _TestBinder, GameMainBinder])
    binder.bindAll();
}

export const { PUI_EmptyScreenUI } = InitEmptyScreenBinder.classes;
export const { PUI_initLoadUI } = InitLoadBinder.classes;
export const { PUI_Main, PUI_Game, PUI_Start, PUI_Skin, PUI_SkinItem, PUI_Setting } = GameMainBinder.classes;
export const { PUI_Complete, PUI_Fail, PUI_Title, PUI_Unlock, PUI_Box, PUI_GetProp } = GameMainBinder.classes;
