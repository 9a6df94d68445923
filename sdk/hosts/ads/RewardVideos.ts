import { SHORTEST_VIDEO_MS, VideoAdState } from '../../core/constants.ts';
import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import { launchVideos } from '../start/launchVideos.ts';
import { type AdEvents, type AdUnit, type Ready, succeeds } from './AdUnit.ts';
import { tellKitOfAd, tellKitOfVideo } from './analytics.ts';
import { idsOf, makeUnits, type Units } from './units.ts';

/** A host that has had no video to load ahead is asked again after this time. */
const LOADS_AGAIN_MS = 10_000;

type Closing = NonNullable<Parameters<NonNullable<AdEvents['close']>>[0]>;

/** In what the hosts' reward videos differ. */
interface VideoWays {
  ready?: Ready;
  /**
   * Hosts that don't load by themselves are asked for the next video right away, or when one has ended. One loads
   * by itself, but only after a video that it had.
   */
  loadsNext?: 'after its show' | 'after its end' | 'after a failure';
  /** How we learn that a video is seen. */
  seenBy: 'load' | 'show';
  /** What it means when a host closes a video without saying whether it was watched. */
  closedWithoutWord: VideoAdState.complete | VideoAdState.uncomplete;
  /** The host brings an analytics kit that wants to hear of videos. */
  kit?: 'of the end' | 'of show and end';
  /** Hears of each end that answers a request. */
  ended?: (id: string, watched: boolean, closing: Closing | undefined) => void;
}

/** The reward videos of a host. Each request is answered once, whatever the host says how often. */
export class RewardVideos {
  private videoADs: Units | undefined;
  /** When the current request was made; nothing while no request waits. */
  private startVideoTime: number | undefined;
  /** The request still has to be brought to the screen. */
  private wanted = false;
  /** Videos that the host was asked to show, and has not yet shown or refused. */
  private coming = 0;
  private playing = false;
  /** This host answers when a video is on the screen. */
  private tellsBegin = false;
  /** The unit of the newest request. */
  private asked: AdUnit | undefined;
  /** Units that had nothing to load, until they are asked again. */
  private readonly resting = new Set<AdUnit>();

  constructor(
    private readonly platform: MiniGameHost,
    private readonly ways: VideoWays,
  ) {}

  /** Makes the units; they stay for as long as the page lives. */
  load(): void {
    if (this.videoADs) return;
    this.videoADs = makeUnits(
      '激励视频',
      idsOf(this.platform.ptAdConfig, 'awardid'),
      (adUnitId) => this.platform.host.createRewardedVideoAd?.({ adUnitId }),
      (video, id) => this.eventsOf(video, id),
    );
    if (this.ways.loadsNext === 'after its show')
      for (const video of this.videoADs.values()) void succeeds(() => video.load());
  }

  /** Plays a video. The platform's `videoResolver` gets the answer. */
  show(): void {
    // The login or the online record may take long. Only a link's own videos have to end first: hosts may hand
    // out the same unit twice.
    if (!launchVideos.arePlaying) this.load();
    const id = this.platform.getVideoSysID();
    const video = this.videoADs?.get(id);
    if (!video) {
      logInfo(`${this.platform.ptName}------videoId is null-----  `);
      this.platform.videoResolver(VideoAdState.noParameters);
      return;
    }
    this.startVideoTime = Date.now();
    this.asked = video;
    this.wanted = true;
    // Whoever asks sees no video: a host may have forgotten to tell the end of the last one.
    this.playing = false;
    adTrackPust('request', 'video', id);
    void this.present(video, id);
  }

  private async present(video: AdUnit, id: string): Promise<void> {
    const { ready, kit, seenBy, loadsNext } = this.ways;
    const there = !ready || (await succeeds(() => ready(video)));
    // When a player asks again while a video is on its way, that one serves both requests.
    if (!this.wanted) return;
    this.wanted = false;
    if (!there) {
      this.end(video, VideoAdState.error);
      return;
    }
    if (kit) tellKitOfAd();
    this.coming++;
    const showing = succeeds(() => video.show());
    if (loadsNext === 'after its show') void succeeds(() => video.load());
    const shown = await showing;
    this.coming--;
    if (shown) {
      this.tellsBegin = true;
      this.playing = this.startVideoTime !== undefined;
      if (seenBy === 'show') adTrackPust('show', 'video', id);
      if (kit === 'of show and end') tellKitOfVideo();
    } else if (this.coming === 0 && !this.playing) this.end(video, VideoAdState.error);
  }

  private eventsOf(video: AdUnit, id: string): AdEvents {
    return {
      load: () => this.ways.seenBy === 'load' && adTrackPust('show', 'video', id),
      error: () => {
        // What is on the screen goes on: the error is that of the next ad, or of another unit.
        const isNext = this.coming > 0 && this.ways.loadsNext === 'after its show';
        const ends = !this.playing && !isNext && video === this.asked && this.startVideoTime !== undefined;
        if (ends) this.end(video, VideoAdState.error);
        else this.loadLater(video);
      },
      close: (closing) => this.close(video, id, closing),
    };
  }

  /** Nobody waits for this video now, but the next press should find one. */
  private loadLater(video: AdUnit): void {
    if (!this.ways.loadsNext || this.resting.has(video)) return;
    this.resting.add(video);
    setTimeout(() => {
      this.resting.delete(video);
      // Whoever has asked meanwhile gets the next one loaded, too.
      if (this.startVideoTime === undefined) void succeeds(() => video.load());
    }, LOADS_AGAIN_MS);
  }

  private close(video: AdUnit, id: string, closing: Closing | undefined): void {
    if (this.startVideoTime === undefined) return;
    const watchedMs = Date.now() - this.startVideoTime;
    // Some hosts close a video twice, and perhaps late; others answer our request to show it only now.
    if (this.tellsBegin && !this.playing && watchedMs < SHORTEST_VIDEO_MS) return;
    const watched = closing
      ? closing.isEnded === true
      : this.ways.closedWithoutWord === VideoAdState.complete;
    // The player first: partners' kits that hear of it may fail.
    this.end(video, watched ? VideoAdState.complete : VideoAdState.uncomplete);
    adTrackPust('show', 'video', id);
    this.ways.ended?.(id, watched, closing);
    if (watched) {
      adTrackPust('playEnd', 'video', id, watchedMs);
      if (this.ways.kit) tellKitOfVideo();
    }
  }

  private end(video: AdUnit, result: VideoAdState): void {
    if (this.startVideoTime === undefined) return;
    this.startVideoTime = undefined;
    this.wanted = false;
    this.playing = false;
    this.platform.videoResolver(result);
    const { loadsNext } = this.ways;
    const lacksNext = loadsNext === 'after a failure' && result === VideoAdState.error;
    if (loadsNext === 'after its end' || lacksNext) void succeeds(() => video.load());
  }
}
