const rate = 8000;
const notes = [262, 294, 330, 392, 330, 294];

/** A voice note for drivers to send: someone hums, as a WAV file. */
export function sampleVoiceNote(seconds: number) {
  const samples = Buffer.alloc(rate * seconds);
  for (let index = 0; index < samples.length; index++) {
    const time = index / rate;
    const note = notes[Math.floor(time * 2) % notes.length]!;
    const fade = Math.sin(Math.PI * ((time * 2) % 1));
    samples[index] = 128 + 60 * fade * Math.sin(2 * Math.PI * note * time);
  }
  const header = Buffer.alloc(44);
  header.write("RIFF", 0);
  header.writeUInt32LE(36 + samples.length, 4);
  header.write("WAVEfmt ", 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20); // Plain samples,
  header.writeUInt16LE(1, 22); // one channel,
  header.writeUInt32LE(rate, 24);
  header.writeUInt32LE(rate, 28);
  header.writeUInt16LE(1, 32);
  header.writeUInt16LE(8, 34); // eight bits each.
  header.write("data", 36);
  header.writeUInt32LE(samples.length, 40);
  return new File([header, samples], "voice.wav", { type: "audio/wav" });
}
