-- An e-mail is looked up at each sign-in with an unknown password. Those that were linked before may stand here twice.
CREATE INDEX account_by_email ON account (json_extract(cloud_profile, '$._FBUser_ProviderId'), json_extract(cloud_profile, '$._FBUser_Email'))
    WHERE cloud_profile IS NOT NULL;
