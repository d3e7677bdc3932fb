import { randomUUID } from "node:crypto";
import { gunzipSync } from "node:zlib";

import {
  ClientConfigSetting,
  ConnectionQuality,
  JoinRequest,
  ParticipantInfo_State,
  type SessionDescription,
  SignalRequest,
  SignalResponse,
  TrackInfo,
  WrappedJoinRequest,
  WrappedJoinRequest_Compression,
} from "@livekit/protocol";
import type { MediaStreamTrack, RTCPeerConnection } from "werift";
import type { WebSocket } from "ws";

/** Milliseconds in which someone whose connection broke may come back. */
const patience = 15_000;
const settings = {
  serverInfo: { version: "1.9.0" },
  // In seconds.
  pingInterval: 5,
  pingTimeout: 15,
  // This room can't resume a broken connection: the client makes a new one.
  clientConfiguration: { resumeConnection: ClientConfigSetting.DISABLED },
};
const permission = { canPublish: true, canSubscribe: true };

type Message = NonNullable<ConstructorParameters<typeof SignalResponse>[0]>["message"];

/** Someone in a room. Drivers whom the platform plays have no socket, and say nothing. */
class Participant {
  readonly sid = `PA_${randomUUID()}`;
  readonly tracks: TrackInfo[] = [];
  voice?: MediaStreamTrack;
  /** Whose voices they are sent. */
  readonly heard = new Set<Participant>();

  constructor(
    readonly identity: string,
    readonly name: string,
    readonly socket?: WebSocket,
    readonly peer?: RTCPeerConnection,
  ) {}

  info(state = ParticipantInfo_State.ACTIVE) {
    const { sid, identity, name, tracks } = this;
    return { sid, identity, name, tracks, state, permission };
  }

  send = (message: Message) => this.socket?.send(new SignalResponse({ message }).toBinary());
}

/**
 * Where the parties of a call meet, and are sent each other's voices. It is what the client of a real
 * room server needs of one for a call: its signals, with a peer connection for each client.
 */
export class VoiceRoom {
  readonly participants = new Set<Participant>();
  #room = { sid: `RM_${randomUUID()}` };

  find = (identity: string) => [...this.participants].find((one) => one.identity === identity);

  /** For those without a phone. */
  enter(identity: string, name: string) {
    if (!this.find(identity)) this.#add(new Participant(identity, name));
  }

  async connect(identity: string, name: string, request: string, socket: WebSocket) {
    // Only real phones need it, and it takes a while to load.
    const { RTCPeerConnection } = await import("werift");
    const peer = new RTCPeerConnection({
      // Calls stay on this computer.
      iceServers: [],
      iceUseIpv4: false,
      iceUseIpv6: false,
      iceAdditionalHostAddresses: ["127.0.0.1"],
      iceInterfaceAddresses: { udp4: "127.0.0.1" },
    });
    const participant = new Participant(identity, name, socket, peer);
    let turn = Promise.resolve();
    /** One after the other: the next message may come while an offer is still being answered. */
    const inTurn = (task: () => Promise<void>) => {
      turn = turn.then(task).catch((error) => console.error("A call", error));
    };
    socket.on("message", (data) => inTurn(() => this.#take(participant, data as Buffer)));
    socket.once("close", () => setTimeout(() => this.leave(participant), patience).unref());
    socket.resume();

    // Whoever comes again takes their former place.
    const former = this.find(identity);
    if (former) this.#remove(former);
    const otherParticipants = [...this.participants].map((one) => one.info());
    peer.onTrack.subscribe((voice) => {
      participant.voice = voice;
      for (const other of this.participants) this.#makeRoom(other);
    });
    this.#add(participant);
    const own = { room: this.#room, participant: participant.info() };
    participant.send({ case: "join", value: { ...own, otherParticipants, ...settings } });
    const { publisherOffer } = unpack(request);
    if (publisherOffer) inTurn(() => this.#answer(participant, publisherOffer));
  }

  leave(participant: Participant) {
    if (!this.participants.has(participant)) return;
    this.#remove(participant);
    this.#tell(participant, ParticipantInfo_State.DISCONNECTED);
  }

  #add(participant: Participant) {
    this.participants.add(participant);
    this.#tell(participant);
  }

  #remove(participant: Participant) {
    this.participants.delete(participant);
    participant.socket?.close();
    void participant.peer?.close();
  }

  /** Lets the others know how someone is now. */
  #tell(participant: Participant, state?: ParticipantInfo_State) {
    const participants = [participant.info(state)];
    for (const other of this.participants)
      if (other !== participant) other.send({ case: "update", value: { participants } });
  }

  async #take(participant: Participant, data: Buffer) {
    const { message } = SignalRequest.fromBinary(data);
    if (message.case === "offer") await this.#answer(participant, message.value);
    if (message.case === "trickle")
      await participant.peer?.addIceCandidate(JSON.parse(message.value.candidateInit));
    if (message.case === "addTrack") {
      const { cid, name, type, source, muted } = message.value;
      const track = new TrackInfo({ sid: `TR_${randomUUID()}`, name, type, source, muted });
      participant.tracks.push(track);
      participant.send({ case: "trackPublished", value: { cid, track } });
      this.#tell(participant);
    }
    if (message.case === "mute") {
      const { sid, muted } = message.value;
      for (const track of participant.tracks) if (track.sid === sid) track.muted = muted;
      this.#tell(participant);
    }
    if (message.case === "pingReq") {
      const { timestamp: lastPingTimestamp } = message.value;
      participant.send({ case: "pongResp", value: { lastPingTimestamp } });
      const updates = [{ participantSid: participant.sid, quality: ConnectionQuality.EXCELLENT }];
      participant.send({ case: "connectionQuality", value: { updates } });
    }
    if (message.case === "leave") this.leave(participant);
  }

  #unheard = ({ heard }: Participant) =>
    [...this.participants].filter((other) => other.voice && !heard.has(other));

  /** Only clients make offers, so they are asked for one with a line for the next voice. */
  #makeRoom(participant: Participant) {
    if (this.#unheard(participant).some((other) => other !== participant))
      participant.send({ case: "mediaSectionsRequirement", value: { numAudios: 1 } });
  }

  async #answer(participant: Participant, offer: SessionDescription) {
    const { heard } = participant;
    const peer = participant.peer!;
    await peer.setRemoteDescription({ type: "offer", sdp: offer.sdp });
    for (const other of this.#unheard(participant)) {
      if (other === participant) continue;
      const line = peer
        .getTransceivers()
        .find(
          (one) => one.kind === "audio" && one.offerDirection === "sendonly" && !one.sender.track,
        );
      if (!line) break;
      line.direction = "sendonly";
      line.sender.streamIds = [`${other.sid}|${other.tracks[0]?.sid}`]; // Tells whose voice it is.
      await line.sender.replaceTrack(other.voice!);
      heard.add(other);
    }
    await peer.setLocalDescription(await peer.createAnswer());
    // Else the library would reuse an idle line for a later one, and the client's count would differ.
    for (const line of peer.getTransceivers()) line.usedForSender = true;
    // An unused line isn't a refused one: what is bundled with it would be refused, too.
    const sdp = peer.localDescription!.sdp.replaceAll(/^(m=\w+) 0 /gm, "$1 9 ");
    participant.send({ case: "answer", value: { type: "answer", sdp, id: offer.id } });
    this.#makeRoom(participant);
  }
}

/** The client's wishes stand in the address. */
function unpack(text: string) {
  const wrapped = WrappedJoinRequest.fromBinary(Buffer.from(text, "base64url"));
  const isPacked = wrapped.compression === WrappedJoinRequest_Compression.GZIP;
  return JoinRequest.fromBinary(isPacked ? gunzipSync(wrapped.joinRequest) : wrapped.joinRequest);
}
