/*
 * Checks that writeSharedFile labels even an HTML file with a script in it as plain bytes,
 * whatever its name says.
 */
import { writeSharedFile } from "./share.web";

jest.mock("./browser/dialog", () => ({}));

test("a file that a page shares is never run as a page of the app's site", async () => {
  const create = jest.spyOn(URL, "createObjectURL").mockReturnValue("blob:1");
  expect(await writeSharedFile("ticket.html", btoa("<script>alert(1)</script>"))).toBe("blob:1");
  expect(create.mock.calls).toMatchObject([[{ type: "application/octet-stream" }]]);
});
