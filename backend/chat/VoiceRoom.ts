import type { WebSocket } from "ws";

export interface Participant {
  identity: string;
  name: string;
  /** Drivers whom the platform plays have none, and say nothing. */
  socket?: WebSocket;
}

const tell = ({ socket }: Participant, frame: object) => socket?.send(JSON.stringify(frame));
const nameOf = ({ identity, name }: Participant) => ({ identity, name });

/** Where the parties of a call meet. It passes on what their phones need to hear each other directly. */
export class VoiceRoom {
  readonly participants = new Set<Participant>();

  has = (identity: string) => [...this.participants].some((other) => other.identity === identity);

  join(participant: Participant) {
    const { socket } = participant;
    const others = [...this.participants];
    this.participants.add(participant);
    for (const other of others) tell(other, { type: "joined", participant: nameOf(participant) });
    tell(participant, { type: "welcome", participants: others.map(nameOf) });

    socket?.on("message", (raw) => {
      const { to, signal } = JSON.parse(String(raw)) as { to: string; signal: unknown };
      for (const other of this.participants)
        if (other.identity === to)
          tell(other, { type: "signal", from: participant.identity, signal });
    });
    socket?.once("close", () => this.leave(participant));
  }

  leave(participant: Participant) {
    if (!this.participants.delete(participant)) return;
    participant.socket?.close();
    for (const other of this.participants)
      tell(other, { type: "left", participant: nameOf(participant) });
  }
}
