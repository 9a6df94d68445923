import { LENGTH } from '../course/sizes.ts';

/** Courses by their pieces. The first 50 are the classic ones, the others the daily challenges. */
export const COURSES: string[] = Array.from({ length: 62 }, () => 'Stroll Hops Climb Stroll Hops Climb');

export function levelRow(course: string): object {
  const pieces = course.split(' ').map((piece) => `Stage${piece}`);
  return {
    LevelData: pieces.join('_'),
    PosString: [...pieces, 'End'].map((_, at) => `0,0,${at * LENGTH}`).join('_'),
    AiDataId: 'AI1',
  };
}
