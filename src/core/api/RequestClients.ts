import axios from "axios";

import { API_ENDPOINT } from "@/core/AppConfig";

import CredentialStore from "./CredentialStore";
import { passFailure } from "./passFailure";

/** Sends the stored token as it is, and none of the headers of `ApiClient`. */
const withAuth = axios.create({ baseURL: API_ENDPOINT });

withAuth.interceptors.request.use(async (request) => {
  const token = await CredentialStore.readUser().then(
    ({ data }) => data.access_token,
    () => "",
  );
  request.headers.set("Authorization", `Bearer ${token}`);
  return request;
});

withAuth.interceptors.response.use(null, passFailure);

export default { withAuth };
