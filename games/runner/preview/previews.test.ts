/*
 * Checks which runner a preview slot shows, how he stands and where his picture hangs when models
 * come late or out of order. Each test asks the one `UICameraController` for runners, lets their
 * models in by number through `bring`, then reads the slot from `CameraDic`. The track is opened
 * once, so slots and what they hold carry over from test to test.
 */
import { Vector3 } from 'three';
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { Holder } from '../../../engine/flat/Holder.ts';
import { isActive } from '../../../engine/script/life.ts';
import { slowModels } from '../testing/slowModels.ts';
import { openTrack } from '../testing/track.ts';
import { REWARD_SLOT, SHOP_SLOT, TRY_OUT_SLOT, UICameraController } from './UICameraController.ts';

beforeAll(() => openTrack());
afterEach(() => vi.restoreAllMocks());

const previews = () => UICameraController.instance;

function holder(): Holder {
  const place = new Holder();
  place.resize(200, 300);
  return place;
}

/** Names of the models that a slot shows now. */
function shown(slot: number): string[] {
  // Goes through the model's parent to see its siblings too, and drops the inactive ones; an empty
  // slot gives an empty list.
  const models = previews().CameraDic.get(slot)?.model?.parent?.children ?? [];
  return models.filter((model) => isActive(model)).map(({ name }) => name);
}

describe('a preview', () => {
  it('shows the runner that was asked for last, in whatever order they come', async () => {
    const bring = slowModels(21, 22);
    const place = holder();
    // Not awaited, so that both requests are pending when 22 comes before 21.
    previews().GetOrInitCamera(SHOP_SLOT, 'Player21', place, 0);
    previews().GetOrInitCamera(SHOP_SLOT, 'Player22', place, 0);
    await bring(22);
    await bring(21);
    expect(shown(SHOP_SLOT)).toEqual(['Player22']);
    await previews().GetOrInitCamera(SHOP_SLOT, 'Player21', place, 0);
    expect(shown(SHOP_SLOT)).toEqual(['Player21']);
  });

  it('shows his back, too, when he comes after the shop has asked for it', async () => {
    const bring = slowModels(26);
    previews().GetOrInitCamera(SHOP_SLOT, 'Player26', holder(), 0);
    // Comes before the model does: the controller has to remember the move and apply it on
    // arrival.
    previews().CameraPlayerAni('showback');
    await bring(26);
    const { animator, model } = previews().CameraDic.get(SHOP_SLOT)!;
    expect([animator?.state, model?.scale.x]).toEqual(['showback', 1.1]);
    previews().CameraPlayerAni('dance');
    expect([animator?.state, model?.scale.x]).toEqual(['dance', 1.4]);
  });

  it.each([
    ['the back of who is on offer, with his spray', TRY_OUT_SLOT, -1],
    ['the face of who is a prize', REWARD_SLOT, 1],
  ])('shows %s', async (_, slot, towardsUs) => {
    // Unturned, a model faces +z, towards the camera; `showsBack` turns it by π, which makes z -1.
    const bring = slowModels(27);
    previews().GetOrInitCamera(slot, 'Player27', holder(), 0);
    await bring(27);
    const looks = previews().CameraDic.get(slot)!.model!.getWorldDirection(new Vector3());
    expect(looks.z).toBeCloseTo(towardsUs);
  });

  it('keeps none of those that were shown before', async () => {
    const bring = slowModels(24, 25);
    const place = holder();
    for (const number of [24, 25]) {
      previews().GetOrInitCamera(TRY_OUT_SLOT, `Player${number}`, place, 0);
      await bring(number);
    }
    const { model } = previews().CameraDic.get(TRY_OUT_SLOT)!;
    // Counts hidden children as well, so a former runner must be gone, not just switched off.
    expect(model!.parent!.children.map(({ name }) => name)).toEqual(['Player25']);
  });

  it('moves its one picture to the screen that asks for it', async () => {
    const bring = slowModels(23);
    const [menu, result] = [holder(), holder()];
    previews().GetOrInitCamera(REWARD_SLOT, 'Player23', menu, 0);
    await bring(23);
    const picture = menu.content;
    expect(picture).toBeTruthy();
    // The same slot with another holder: the picture itself moves, and the menu's holder is left
    // with null.
    await previews().GetOrInitCamera(REWARD_SLOT, 'Player23', result, 0);
    expect([menu.content, result.content]).toEqual([null, picture]);
  });
});
